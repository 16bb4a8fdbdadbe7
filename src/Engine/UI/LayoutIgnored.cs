namespace Tavi.Engine;

/// <summary>A child that its parent's layout leaves where it is.</summary>
public sealed class LayoutIgnored : Component;
