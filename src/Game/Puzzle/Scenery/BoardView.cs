using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// How the player sees the board: as large as the window allows, moved by what goes off on it, and in haste when it is won and somebody
/// taps.
/// </summary>
public sealed class BoardView : Component
{
    /// <summary>Of the picture, in world units: the width beside the displays, and what else stays free above and below.</summary>
    const float WidthBeside = 10.6f, Margin = 0.85f;

    /// <summary>The same in high windows, where the board lies between the displays.</summary>
    const float WidthBetween = 17.6f, Displays = 10.4f;

    const float Nearest = 1.3f, NearestBetween = 2.2f, ZoomSpeed = 9;

    /// <summary>How much nearer people and what they hold are in high windows, where there is room above them.</summary>
    const float NearestPeople = 1.35f;
    const float ShakeTime = 0.45f, ShakeSwings = 4.5f, StrongestShake = 0.15f;

    /// <summary>How much faster a board that is won comes to rest for a player who taps.</summary>
    const float Haste = 4;

    PuzzleController board = null!;
    Vector2 size;

    /// <summary>How far the picture stands at the side, so that the board is in the middle of a high window.</summary>
    float aside;
    float shake, shakeTime, speed;
    int stillFrames;
    bool isHurried;

    /// <summary>Dialogs and whoever comes in beside them have the board in its plain size.</summary>
    public bool IsFar { get; set; }

    public static BoardView Instantiate(PuzzleController board)
    {
        var view = board.Object.Add<BoardView>();
        view.board = board;
        return view;
    }

    /// <summary>Comes so near that a board of this size fills its room.</summary>
    public void Fit(int columns, int rows)
    {
        size = new Vector2(columns, rows) * PuzzleController.CellPitch;
        if (Camera.Main is not { } camera)
            return;
        camera.Zoom = FindZoom(camera);
        Place(camera, new Vector2(aside = FindAside(camera), 0));
    }

    static float FindAside(Camera camera) => HighPlace.IsHigh(camera.PlainViewSize) ? PuzzleController.BoardCenterX : 0;

    /// <summary>The window may have changed its shape.</summary>
    float FindZoom(Camera camera)
    {
        var height = camera.PlainViewSize.Y;
        var beside = Math.Min(Nearest, Math.Min(WidthBeside / size.X, (height - Margin) / size.Y));
        return Math.Max(1, HighPlace.IsHigh(camera.PlainViewSize)
            ? Math.Min(NearestBetween, Math.Min(WidthBetween / size.X, (height - Displays) / size.Y))
            : beside);
    }

    /// <summary>Where a dialog stands beside the board, it needs the room there.</summary>
    float FindPeopleZoom(Camera camera) => board.IsStageClear || HighPlace.IsHigh(camera.PlainViewSize)
        ? Math.Clamp(camera.PlainViewSize.Y / Camera.UsualHeight, 1, NearestPeople) : 1;

    /// <summary>Something has gone off: the game holds its breath for some frames, then the picture swings and comes to rest.</summary>
    /// <param name="power">From 0 to 1.</param>
    public void Hit(float power, int frames)
    {
        // What is under way is felt through what comes on top of it.
        shake = Math.Min(1, Math.Max(power, shake * (1 - shakeTime / ShakeTime) + power / 2));
        shakeTime = 0;
        if (frames == 0 || stillFrames > 0)
            return;
        (stillFrames, speed) = (frames, Global.GameSpeed);
        Global.GameSpeed = 0;
    }

    protected override void OnFrame()
    {
        if (stillFrames > 0 && --stillFrames == 0)
            Global.GameSpeed = speed;
        if (stillFrames == 0)
            Hurry();
        if (Camera.Main is not { } camera)
            return;
        var isFar = IsFar || board.IsStageClear || size.X == 0;
        camera.Zoom = Approach(camera.Zoom, isFar ? FindPeopleZoom(camera) : FindZoom(camera));
        var before = aside;
        aside = Approach(aside, isFar ? 0 : FindAside(camera));
        if (shake > 0)
            Swing(camera);
        else if (aside != before)
            Place(camera, new Vector2(aside, 0));

        static float Approach(float now, float wanted)
        {
            var rest = (wanted - now) * MathF.Exp(-ZoomSpeed * Global.DeltaTime);
            return MathF.Abs(rest) < 0.001f ? wanted : wanted - rest;
        }
    }

    /// <summary>Nothing is skipped: special pieces that the last matches still make are worth coins.</summary>
    void Hurry()
    {
        var hurries = board is { IsGameActive: true, IsStageClear: false } && board.PuzzleTargetManager.IsAllClear()
            && (isHurried || World.Input.Phase == TouchPhase.Began);
        if (hurries == isHurried)
            return;
        isHurried = hurries;
        Global.GameSpeed *= hurries ? Haste : 1 / Haste;
    }

    void Swing(Camera camera)
    {
        shakeTime += Global.DeltaTime;
        var left = Math.Max(0, 1 - shakeTime / ShakeTime);
        if (left <= 0)
            shake = 0;
        var (sin, cos) = MathF.SinCos(shakeTime / ShakeTime * ShakeSwings * MathF.Tau);
        Place(camera, new Vector2(aside, 0) + new Vector2(0.45f * (cos - 1) * left, sin) * (shake * left * left * StrongestShake));
    }

    static void Place(Camera camera, Vector2 place) => camera.Transform.Position = new Vector3(place, camera.Transform.Position.Z);

    protected override void OnDestroyed()
    {
        if (stillFrames > 0)
            Global.GameSpeed = speed;
        if (Camera.Main is not { } camera)
            return;
        camera.Zoom = 1;
        Place(camera, default);
    }
}
