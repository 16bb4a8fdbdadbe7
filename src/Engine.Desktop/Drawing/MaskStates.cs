using Microsoft.Xna.Framework.Graphics;

namespace Tavi.Engine.Desktop;

/// <summary>
/// The device's states for sprite masks. Each new shape writes its own number into the stencil buffer, so that older shapes need no
/// wiping until the numbers run out.
/// </summary>
sealed class MaskStates
{
    public const int MostShapes = 255;

    readonly DepthStencilState?[] write = new DepthStencilState?[MostShapes + 1];
    readonly DepthStencilState?[] inside = new DepthStencilState?[MostShapes + 1];
    readonly DepthStencilState?[] outside = new DepthStencilState?[MostShapes + 1];

    public DepthStencilState Write(int shape) => write[shape] ??= Make(shape, CompareFunction.Always, StencilOperation.Replace);

    public DepthStencilState Inside(int shape) => inside[shape] ??= Make(shape, CompareFunction.Equal, StencilOperation.Keep);

    public DepthStencilState Outside(int shape) => outside[shape] ??= Make(shape, CompareFunction.NotEqual, StencilOperation.Keep);

    static DepthStencilState Make(int shape, CompareFunction shows, StencilOperation then) => new()
    {
        DepthBufferEnable = false,
        StencilEnable = true,
        ReferenceStencil = shape,
        StencilFunction = shows,
        StencilPass = then
    };
}
