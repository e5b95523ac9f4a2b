import { accounts } from './accounts';
import { farms } from './farms';
import { files } from './files';
import { upcoming } from './upcoming';

export const features = [accounts, farms, files, upcoming];
