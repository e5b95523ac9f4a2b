import { useState } from 'react';
import { View } from 'react-native';
import { ChatComment, ChatCommentInputArea } from './comments';
import { MoreIcon } from '../icons';
import { type Person, UserPic } from './UserPic';

const anna: Person = { id: '17', firstName: 'Anna', lastName: 'Berg' };
const jonas: Person = { id: '6', firstName: 'jonas', email: 'jonas@farm.example' };
const nobody: Person = { id: '3', email: 'crew@farm.example' };
const face = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><rect width="10" height="10" fill="tan"/><circle cx="5" cy="4" r="2.5" fill="sienna"/></svg>')}`;

export default {
  UserPic: () => (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <UserPic user={anna} />
      <UserPic user={jonas} size={32} />
      <UserPic user={{ ...anna, id: 'X1234567' }} size={40} />
      <UserPic user={nobody} size={40} />
      <UserPic user={{ ...anna, profileImage: { path: face } }} size={48} />
      <UserPic user={anna} assignedAccountId="9" size={64} />
    </View>
  ),
  thread: () => (
    <>
      <ChatComment
        author={anna}
        text="The lower rows are still wet. Start at the road, and keep to the grass strip."
        createdAt="2024-03-05T14:07:00"
        appendRight={<MoreIcon />}
      />
      <ChatComment author={jonas} text="On my way." createdAt="2024-03-05T14:12:00" currentUserId="6" notViewed />
      <ChatComment author={nobody} text="Without a date" linkedToNext={false} />
    </>
  ),
  Reply: () => {
    const [text, setText] = useState('');
    return (
      <ChatCommentInputArea
        text={text}
        onChangeText={setText}
        editable
        onSend={() => setText('')}
        style={{ borderTopWidth: 1, borderTopColor: '#0002' }}
      />
    );
  },
};
