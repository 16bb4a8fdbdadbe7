namespace Tavi.Framework;

/// <summary>Values of the whole game.</summary>
public static class Global
{
    static readonly WorldLocal<Values> Held = new();

    /// <summary>How fast game time runs; the engine follows from the next frame on.</summary>
    public static float GameSpeed { get => Now.GameSpeed; set => Now.GameSpeed = value; }

    public static float StickThreshold { get => Now.StickThreshold; set => Now.StickThreshold = value; }

    public static float VibrationLimitTime { get => Now.VibrationLimitTime; set => Now.VibrationLimitTime = value; }

    /// <summary>Game time of the frame, in seconds.</summary>
    public static float DeltaTime => World.Current.Clock.Delta;

    static Values Now => Held.Value ??= new Values();

    sealed class Values
    {
        public float GameSpeed = 1, StickThreshold = 0.3f, VibrationLimitTime = 5;
    }
}
