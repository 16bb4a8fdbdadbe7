using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>How the player sees the board: as large as the window allows, and moved by what goes off on it.</summary>
public sealed class BoardView : Component
{
    /// <summary>The room beside the displays, in world units.</summary>
    const float Width = 10.6f, Height = 9.95f;

    const float Nearest = 1.3f, ZoomSpeed = 9;
    const float ShakeTime = 0.45f, ShakeSwings = 4.5f, StrongestShake = 0.15f;

    PuzzleController board = null!;
    float near = 1, shake, shakeTime, speed;
    int stillFrames;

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
        near = Math.Clamp(Math.Min(Width / columns, Height / rows) / PuzzleController.CellPitch, 1, Nearest);
        Camera.Main?.Zoom = near;
    }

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
        if (Camera.Main is not { } camera)
            return;
        var zoom = IsFar || board.IsStageClear ? 1 : near;
        var rest = (zoom - camera.Zoom) * MathF.Exp(-ZoomSpeed * Global.DeltaTime);
        camera.Zoom = MathF.Abs(rest) < 0.001f ? zoom : zoom - rest;
        if (shake > 0)
            Swing(camera);
    }

    void Swing(Camera camera)
    {
        shakeTime += Global.DeltaTime;
        var left = Math.Max(0, 1 - shakeTime / ShakeTime);
        if (left <= 0)
            shake = 0;
        var (sin, cos) = MathF.SinCos(shakeTime / ShakeTime * ShakeSwings * MathF.Tau);
        Place(camera, new Vector2(0.45f * (cos - 1) * left, sin) * (shake * left * left * StrongestShake));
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
