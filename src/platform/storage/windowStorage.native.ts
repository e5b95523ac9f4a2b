export { storage as windowStorage } from './storage';
