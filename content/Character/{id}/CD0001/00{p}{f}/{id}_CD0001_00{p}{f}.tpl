each who: Lily Carlos Ormand Sasuke Jack Rosalind; id: CHR0001 CHR0002 CHR0003 CHR0004 CHR0005 CHR0006
each pose: Rest Swing Thought Own; p: 0 1 2 3
each f: 0 1 2 3 4 5 6; face: Neutral Happy Surprised Sad Thinking Angry Closed; eyes: Neutral Neutral Surprised Sad Thinking Angry Neutral; open: yes no yes yes yes yes no; blink: Closed Happy Closed Closed Closed Closed Closed; mouth: Smile Laugh Oh Sad Wry Firm Smile; voice: 1 3 6 4 2 5 4; laughs: no yes no no no no no
base Character/Poses/{who}{pose}
CharacterPatternController Voice=Sound/Voice/Talk/{who}{voice} OtherVoice=Sound/Voice/Talk/{who}{voice}b Laughs={laughs}
@Figure/Body
  SpriteRenderer Sprite=Character/People/{who}/{pose}
@Figure/Head/Nod/Eyes/White
  SpriteRenderer Sprite=Character/People/All/White{eyes} Enabled={open}
@Figure/Head/Nod/Eyes/Iris
  SpriteRenderer Sprite=Character/People/{who}/Iris{eyes} Enabled={open}
@Figure/Head/Nod/Lids
  SpriteRenderer Sprite=Character/People/{who}/Lids{face}
@Figure/Head/Nod/Blink
  SpriteRenderer Sprite=Character/People/{who}/Lids{blink}
@Figure/Head/Nod/Mouth
  SpriteRenderer Sprite=Character/People/All/Mouth{mouth}
