/*
 * Makes a system camera, keeps one camera as the main one, and shakes that one by vibration or by
 * random movement. OnFrame first fits the view to the screen, then takes over a requested
 * vibration, then advances the one effect that is running. Both effects place the camera relative
 * to basePosition, which is read on the first frame, so their offsets do not add up. An effect
 * that runs to its end puts the camera back there.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Holds the system camera and moves it.</summary>
public sealed class CameraManagerObject : Component
{
    enum CameraActionFunction
    {
        None = 0, Vibration = 1, RandomMove = 2
    }

    const float HalfHeight = CameraManager.DEFAULT_SCREEN_HEIGHT / 2 / CameraManager.PIXEL_PER_UNIT;
    const float Shape = CameraManager.DEFAULT_SCREEN_HEIGHT / CameraManager.DEFAULT_SCREEN_WIDTH;

    Vector3 basePosition;
    CameraActionFunction requested, running;
    float flip = 1, vibrationLevel, vibrationDecel, minMove, maxMove, remainingTime;
    bool isRandomMove, isStopRandomMove;
    int screenVersion = -1;

    public Camera SystemCamera { get; private set; } = null!;

    public Camera MainCamera { get; private set; } = null!;

    /// <summary>
    /// A vibration waits in requested until the next OnFrame, so both fields are checked: it counts
    /// as unfinished from the moment it is asked for.
    /// </summary>
    public bool IsFinished => requested != CameraActionFunction.Vibration && running != CameraActionFunction.Vibration;

    public bool IsRandomFinished => running != CameraActionFunction.RandomMove;

    protected override void OnCreate()
    {
        // SystemCamera is still null here, so this only switches the scene's own camera off and
        // copies no background.
        EnableSceneMainCamera("Main Camera", false);
        var thing = new SceneObject("System Camera") { Tag = Camera.MainTag };
        thing.Transform.Position = new Vector3(0, 0, -10);
        SystemCamera = thing.Add<Camera>();
        SystemCamera.Depth = -1;
        FitToScreen();
        ChangeMainCamera(SystemCamera);
    }

    protected override void OnFirstFrame() => basePosition = MainCamera.Transform.Position;

    /// <summary>The view is always 19.2 units wide and at least 10.8 high.</summary>
    void FitToScreen()
    {
        if (screenVersion == World.Screen.Version)
            return;
        screenVersion = World.Screen.Version;
        // A 4:3 screen gives 0.75 / 0.5625 * 5.4 = 7.2, which keeps the width at 19.2; a screen
        // flatter than 16:9 stays at 5.4.
        SystemCamera.HalfHeight = MathF.Max(HalfHeight, World.Screen.Size.Y / World.Screen.Size.X / Shape * HalfHeight);
    }

    public void ChangeMainCamera(Camera camera)
    {
        if (MainCamera.Exists() && MainCamera != camera)
        {
            MainCamera.Transform.SetParent(null);
            MainCamera.Enabled = false;
        }
        camera.Enabled = true;
        camera.Transform.SetParent(Transform);
        MainCamera = camera;
    }

    public void EnableSceneMainCamera(string objectName, bool isEnable)
    {
        if (World.Find(objectName) is not { } thing)
            return;
        thing.SetActive(isEnable);
        if (thing.Get<Camera>() is not { } camera)
            return;
        camera.Enabled = isEnable;
        if (SystemCamera.Exists())
            SystemCamera.Background = camera.Background;
    }

    public void RequestVibration(float level, float decel) =>
        (vibrationLevel, vibrationDecel, requested) = (level, decel, CameraActionFunction.Vibration);

    /// <summary>
    /// Starts at once, without passing through requested; a vibration still waiting there replaces
    /// it on the next OnFrame. With a negative time it goes on until StopRandomMove.
    /// </summary>
    public void RequestRandomMove(float min, float max, float time) =>
        (minMove, maxMove, remainingTime, isRandomMove, isStopRandomMove, running) =
            (min, max, time, true, false, CameraActionFunction.RandomMove);

    public void StopRandomMove() => isStopRandomMove = true;

    protected override void OnFrame()
    {
        FitToScreen();
        if (requested != CameraActionFunction.None)
            (running, requested) = (requested, CameraActionFunction.None);
        if (running == CameraActionFunction.RandomMove)
            Jitter();
        else if (running == CameraActionFunction.Vibration)
            Vibrate();
    }

    /// <summary>Up and down in turn; it grows weaker after each way down.</summary>
    void Vibrate()
    {
        Place(0, vibrationLevel * flip);
        flip = -flip;
        // The level falls only after a way down, when flip is positive again, and not at all
        // without a decel. From level 0.2, decel 3 and frames of 0.02 seconds take off 0.06 each
        // time, so it ends after four rounds, or eight frames.
        if (flip < 0 || vibrationDecel == 0)
            return;
        vibrationLevel -= vibrationDecel * Global.DeltaTime;
        if (vibrationLevel > 0)
            return;
        Place(0, 0);
        running = CameraActionFunction.None;
    }

    /// <summary>A new place every second frame.</summary>
    void Jitter()
    {
        if (isStopRandomMove)
        {
            ResetJitter();
            return;
        }
        if (isRandomMove)
        {
            var x = StaticFunctions.Random(minMove, maxMove) / 4;
            Place(StaticFunctions.Random(0, 2) == 1 ? x : -x, StaticFunctions.Random(minMove, maxMove));
            // A negative time skips the countdown; a time of zero ends the movement within its
            // first frame.
            if (remainingTime >= 0 && (remainingTime -= Global.DeltaTime) <= 0)
            {
                ResetJitter();
                return;
            }
        }
        isRandomMove = !isRandomMove;
    }

    void ResetJitter()
    {
        (minMove, maxMove, remainingTime, isRandomMove, isStopRandomMove, running) = (0, 0, 0, false, false, CameraActionFunction.None);
        Place(0, 0);
    }

    void Place(float x, float y) => MainCamera.Transform.Position = basePosition + new Vector3(x, y, 0);
}
