/*
 * Builds the planned picture out of scene objects: a camera, and a board that holds the pieces,
 * the texts and one renderer for all sparks. The constructor places everything from the plan.
 * After that each step moves the world on by a sixtieth of a second, and the moving parts work out
 * their places from the world's clock with the plan's own formulas, so that equally many steps
 * give the same picture as the scene made by hand.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Bench;

/// <summary>The scene made of the engine's own objects.</summary>
sealed class EngineMadeScene
{
    readonly World world;

    public EngineMadeScene(ScenePlan plan, World world)
    {
        this.world = world;
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.Transform.Position = new Vector3(0, 0, -10);

        var board = new SceneObject("Board").Transform;
        for (var i = 0; i < ScenePlan.Pieces; i++)
        {
            var piece = new SceneObject("Piece", board);
            piece.Transform.LocalPosition = new Vector3(plan.PiecePlaces[i], 0);
            var renderer = piece.Add<SpriteRenderer>();
            renderer.Sprite = new Sprite("Piece", plan.Atlas, ScenePlan.Cell(i), new Vector2(0.5f), Vector4.Zero);
            // Pieces take the even orders from 0 to 1398, which leaves the odd ones free for texts
            // between them.
            renderer.Order = i * 2;
            if (i % ScenePlan.Movers == 0)
                piece.Add<Mover>();
        }
        var font = BoxFont.Make();
        for (var i = 0; i < ScenePlan.Texts; i++)
        {
            // A text takes the odd order just below the piece it precedes. Text 1 comes before
            // piece 23 (1 * 700 / 30), so it gets 45, between 44 and 46. Texts from 30 on get
            // 1399, above the last piece and below the sparks at 1400.
            var text = new SceneObject("Text", board).Add<Text>();
            text.Transform.LocalPosition = new Vector3(plan.TextPlaces[i], 0);
            (text.Font, text.Words, text.Order) = (font, ScenePlan.Words, ScenePlan.PieceBefore(i) * 2 - 1);
            (text.Size, text.Align, text.Stand) = (ScenePlan.TextSize * Canvas.UnitsPerWorldUnit, TextAlign.Left, TextStand.Top);
        }
        var sparks = new SceneObject("Sparks", board).Add<Sparks>();
        (sparks.From, sparks.Speeds, sparks.Order) = (plan.Atlas, plan.SparkSpeeds, ScenePlan.Pieces * 2);
    }

    public void Step() => world.Step(1 / 60f);

    sealed class Mover : Component
    {
        Vector2 home;

        /// <summary>
        /// Kept once, because every frame swings around this place; swinging around the last place
        /// instead would add up and drift.
        /// </summary>
        protected override void OnFirstFrame() => home = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);

        protected override void OnFrame() => Transform.LocalPosition = new Vector3(ScenePlan.Swing(home, (float)World.Clock.Time), 0);
    }

    /// <summary>Not the engine's particles, which go by chance: both scenes must show the same.</summary>
    sealed class Sparks : Renderer
    {
        public Texture From = null!;
        public Vector2[] Speeds = [];
        readonly (Vector2 Place, float Left)[] sparks = new (Vector2, float)[ScenePlan.Sparks];

        protected override void OnFrame()
        {
            for (var i = 0; i < sparks.Length; i++)
                sparks[i] = ScenePlan.Spark(Speeds[i], (float)World.Clock.Time, i);
        }

        protected override void Paint(Painter painter)
        {
            foreach (var (place, left) in sparks)
                painter.Quad(From, Transform.ToWorld, place - new Vector2(0.1f),
                    place + new Vector2(0.1f), ScenePlan.Cell(1), Color.WithAlpha(left));
        }
    }
}
