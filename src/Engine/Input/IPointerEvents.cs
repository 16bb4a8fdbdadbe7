namespace Tavi.Engine;

/// <summary>Hears of a press that begins on it or on what is below it.</summary>
public interface IPressed
{
    void OnPressed();
}

/// <summary>Hears of the end of a press that began on it, wherever that ends.</summary>
public interface IReleased
{
    void OnReleased();
}

/// <summary>Hears of a press that began and ended on it.</summary>
public interface IClicked
{
    void OnClicked();
}

/// <summary>Hears of a drag that began on it. <c>OnDrag</c> comes once a frame while it lasts.</summary>
public interface IDragged
{
    void OnDragBegan();

    void OnDrag();

    void OnDragEnded();
}

/// <summary>Hears of the pointer coming over it and leaving it, pressed or not.</summary>
public interface IHovered
{
    void OnEntered();

    void OnLeft();
}

/// <summary>Hears of the wheel being turned over it; how far stands in <see cref="Input.Wheel"/>.</summary>
public interface IWheeled
{
    void OnWheel();
}
