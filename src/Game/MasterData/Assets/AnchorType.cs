namespace Tavi.MasterData;

/// <summary>The places around the prize wheel.</summary>
public enum AnchorType
{
    Left = 0, Right = 1, Top = 2, Buttom = 3, LeftTop = 4, RightTop = 5, LeftButtom = 6, RightButtom = 7, Center = 8
}
