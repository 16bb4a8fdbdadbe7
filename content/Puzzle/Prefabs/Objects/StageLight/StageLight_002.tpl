SortingGroup
/Root
  Animator Asset=Puzzle/Prefabs/Objects/StageLight/StageLight
  AnimationEvent
  /Sprite_Base
    SpriteRenderer Sprite=Puzzle/Images/Gimmick/StageLightBase
    /0  at -0.45 0.46  scale 0.84
      Animator Asset=Puzzle/Prefabs/Objects/StageLight/Lamp
      /Off
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOff Order=1
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOff Puzzle/Images/Gimmick/LampPurpleOff Puzzle/Images/Gimmick/LampGreenOff Puzzle/Images/Gimmick/LampYellowOff Puzzle/Images/Gimmick/LampBlueOff Puzzle/Images/Gimmick/LampPinkOff Puzzle/Images/Gimmick/LampFlowerOff]
      /On
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOn Order=2 Color=#ffffff00
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOn Puzzle/Images/Gimmick/LampPurpleOn Puzzle/Images/Gimmick/LampGreenOn Puzzle/Images/Gimmick/LampYellowOn Puzzle/Images/Gimmick/LampBlueOn Puzzle/Images/Gimmick/LampPinkOn Puzzle/Images/Gimmick/LampFlowerOn]
    /1  at 0.45 0.46  scale 0.84
      Animator Asset=Puzzle/Prefabs/Objects/StageLight/Lamp
      /Off
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOff Order=1
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOff Puzzle/Images/Gimmick/LampPurpleOff Puzzle/Images/Gimmick/LampGreenOff Puzzle/Images/Gimmick/LampYellowOff Puzzle/Images/Gimmick/LampBlueOff Puzzle/Images/Gimmick/LampPinkOff Puzzle/Images/Gimmick/LampFlowerOff]
      /On
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOn Order=2 Color=#ffffff00
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOn Puzzle/Images/Gimmick/LampPurpleOn Puzzle/Images/Gimmick/LampGreenOn Puzzle/Images/Gimmick/LampYellowOn Puzzle/Images/Gimmick/LampBlueOn Puzzle/Images/Gimmick/LampPinkOn Puzzle/Images/Gimmick/LampFlowerOn]
    /2  at 0 0.02  scale 0.84
      Animator Asset=Puzzle/Prefabs/Objects/StageLight/Lamp
      /Off
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOff Order=1
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOff Puzzle/Images/Gimmick/LampPurpleOff Puzzle/Images/Gimmick/LampGreenOff Puzzle/Images/Gimmick/LampYellowOff Puzzle/Images/Gimmick/LampBlueOff Puzzle/Images/Gimmick/LampPinkOff Puzzle/Images/Gimmick/LampFlowerOff]
      /On
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOn Order=2 Color=#ffffff00
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOn Puzzle/Images/Gimmick/LampPurpleOn Puzzle/Images/Gimmick/LampGreenOn Puzzle/Images/Gimmick/LampYellowOn Puzzle/Images/Gimmick/LampBlueOn Puzzle/Images/Gimmick/LampPinkOn Puzzle/Images/Gimmick/LampFlowerOn]
    /3  at -0.45 -0.42  scale 0.84
      Animator Asset=Puzzle/Prefabs/Objects/StageLight/Lamp
      /Off
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOff Order=1
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOff Puzzle/Images/Gimmick/LampPurpleOff Puzzle/Images/Gimmick/LampGreenOff Puzzle/Images/Gimmick/LampYellowOff Puzzle/Images/Gimmick/LampBlueOff Puzzle/Images/Gimmick/LampPinkOff Puzzle/Images/Gimmick/LampFlowerOff]
      /On
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOn Order=2 Color=#ffffff00
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOn Puzzle/Images/Gimmick/LampPurpleOn Puzzle/Images/Gimmick/LampGreenOn Puzzle/Images/Gimmick/LampYellowOn Puzzle/Images/Gimmick/LampBlueOn Puzzle/Images/Gimmick/LampPinkOn Puzzle/Images/Gimmick/LampFlowerOn]
    /4  at 0.45 -0.42  scale 0.84
      Animator Asset=Puzzle/Prefabs/Objects/StageLight/Lamp
      /Off
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOff Order=1
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOff Puzzle/Images/Gimmick/LampPurpleOff Puzzle/Images/Gimmick/LampGreenOff Puzzle/Images/Gimmick/LampYellowOff Puzzle/Images/Gimmick/LampBlueOff Puzzle/Images/Gimmick/LampPinkOff Puzzle/Images/Gimmick/LampFlowerOff]
      /On
        SpriteRenderer Sprite=Puzzle/Images/Gimmick/LampRedOn Order=2 Color=#ffffff00
        SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LampRedOn Puzzle/Images/Gimmick/LampPurpleOn Puzzle/Images/Gimmick/LampGreenOn Puzzle/Images/Gimmick/LampYellowOn Puzzle/Images/Gimmick/LampBlueOn Puzzle/Images/Gimmick/LampPinkOn Puzzle/Images/Gimmick/LampFlowerOn]
