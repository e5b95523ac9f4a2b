export { CastleMark, LeafWallPicture, MountainFarmPicture, SpainRegistryMark } from './explain';
export { WelcomeFieldsPicture, WelcomePlanPicture, WelcomeRecordsPicture } from './welcome';
