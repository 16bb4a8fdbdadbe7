using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>The one camera through which the whole game is seen, and its shaking.</summary>
public sealed class CameraManager : Singleton<CameraManager>
{
    public const float VIBRATION_DECEL_DEFAULT = 0.36f, DEFAULT_SCREEN_WIDTH = 1920, DEFAULT_SCREEN_HEIGHT = 1080, PIXEL_PER_UNIT = 100;

    CameraManagerObject driver = null!;

    protected override void OnMade() => driver = MakeDriver<CameraManagerObject>("CameraManagerObject");

    public Camera SystemCamera => driver.SystemCamera;

    public Camera MainCamera => driver.MainCamera;

    /// <summary>No vibration is under way. What takes another's place ends it.</summary>
    public bool IsFinished => driver.IsFinished;

    public bool IsRandomFinished => driver.IsRandomFinished;

    /// <summary>Switches a scene's own camera on or off. The system camera takes over its background.</summary>
    public void EnableSceneMainCamera(string objectName, bool isEnable) => driver.EnableSceneMainCamera(objectName, isEnable);

    public void ChangeMainCamera(Camera camera) => driver.ChangeMainCamera(camera);

    public Vector3 WorldToScreenPoint(Vector3 position) => new(MainCamera.WorldToScreen(position), 0);

    /// <summary>Shakes up and down from the next frame on.</summary>
    /// <param name="level">World units.</param>
    /// <param name="decel">Lost each second; 0 goes on until something else is asked for.</param>
    public void RequestVibration(float level, float decel) => driver.RequestVibration(level, decel);

    /// <summary>Jitters at once.</summary>
    /// <param name="time">Seconds; below 0 until it is stopped.</param>
    public void RequestRandomMove(float min, float max, float time) => driver.RequestRandomMove(min, max, time);

    public void StopRandomMove() => driver.StopRandomMove();
}
