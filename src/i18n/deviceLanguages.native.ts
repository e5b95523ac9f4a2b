/*
 * On a phone, languages and decimal mark come straight from `device`, under the same names as in
 * the web variant, so importers need not know the platform.
 */
import { device } from '@/platform/device';

/**
 * The function is taken off `device` and later called without it, so it must not rely on `this`;
 * the same goes for the next one.
 */
export const getDeviceLanguages = device.getLanguages;
export const { getDecimalMark } = device;
