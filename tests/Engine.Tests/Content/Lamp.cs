/*
 * Serves the template and part tests as a component to fill, wire and find. Its settings range
 * from plain values to references and an event, and its three methods are targets for wired calls,
 * each leaving a trace that a test can read back.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>A component with a setting of each kind.</summary>
public sealed class Lamp : Component
{
    [Setting] public float Watts { get; set; }

    [Setting] public bool IsLit { get; set; }

    [Setting] public string Label { get; set; } = "";

    [Setting] public Vector2 Reach { get; set; }

    [Setting] public Color Shade { get; set; }

    [Setting] public TextAlign Side { get; set; }

    [Setting] public List<int> Steps { get; set; } = [];

    [Setting] public Socket? Socket { get; set; }

    [Setting] public SceneObject? Switch { get; set; }

    [Setting] public Lamp? Next { get; set; }

    [Setting] public SceneEvent Burnt { get; set; } = new();

    /// <summary>
    /// Filled by Flash alone, so its content shows which calls arrived, in order.
    /// </summary>
    public List<float> Flashes { get; } = [];

    public void Flash(float strength) => Flashes.Add(strength);

    public void Light(bool value) => IsLit = value;

    public void Follow(Lamp other) => Next = other;
}

public sealed class Socket
{
    [Setting] public int Volts { get; set; }
}
