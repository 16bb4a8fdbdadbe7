using Microsoft.Xna.Framework.Graphics;
using Vector3 = Microsoft.Xna.Framework.Vector3;
using Vector4 = Microsoft.Xna.Framework.Vector4;

namespace Tavi.Engine.Desktop;

/// <summary>Works on whole pictures: image effects, copies, and pictures that are needed for a moment only.</summary>
sealed class PictureTools : IPictures, IDisposable
{
    /// <summary>Frames after which a picture that nobody rents any more is given up.</summary>
    const int LongestRest = 120;

    readonly BlendState sum = new()
    {
        ColorSourceBlend = Blend.One, ColorDestinationBlend = Blend.One, AlphaSourceBlend = Blend.One, AlphaDestinationBlend = Blend.One
    };

    /// <summary>What is there times the new colour, and a fixed share of it on top.</summary>
    readonly BlendState darkening = new()
    {
        ColorSourceBlend = Blend.DestinationColor, ColorDestinationBlend = Blend.BlendFactor,
        AlphaSourceBlend = Blend.Zero, AlphaDestinationBlend = Blend.One
    };

    readonly GraphicsDevice device;
    readonly TextureStore textures;
    readonly BasicEffect effect;
    readonly BasicEffect tinted;
    readonly PictureMesh mesh;
    readonly List<(RenderTexture Picture, long Since)> spare = [];
    readonly HashSet<string> reported = [];
    long frame;

    public PictureTools(GraphicsDevice device, TextureStore textures)
    {
        (this.device, this.textures) = (device, textures);
        effect = new BasicEffect(device) { TextureEnabled = true };
        tinted = new BasicEffect(device) { TextureEnabled = true, FogEnabled = true };
        mesh = new PictureMesh(device);
    }

    /// <summary>Gives up pictures that have not been needed for long. Once a frame.</summary>
    public void Step()
    {
        frame++;
        for (var i = spare.Count - 1; i >= 0; i--)
            if (frame - spare[i].Since > LongestRest)
            {
                spare[i].Picture.Dispose();
                spare.RemoveAt(i);
            }
    }

    public RenderTexture Rent(int width, int height, ColorDepth depth = ColorDepth.Bytes)
    {
        for (var i = spare.Count - 1; i >= 0; i--)
            if (spare[i].Picture is var picture && (picture.Width, picture.Height, picture.Depth) == (width, height, depth))
            {
                spare.RemoveAt(i);
                return picture;
            }
        return new RenderTexture("Rented", width, height, depth);
    }

    public void Return(RenderTexture rented) => spare.Add((rented, frame));

    public void Clear(RenderTexture picture, Color color)
    {
        device.SetRenderTarget(textures.Target(picture));
        Clear(color);
    }

    /// <summary>Fills the current target with a colour and empties its stencil buffer.</summary>
    public void Clear(Color color) =>
        device.Clear(ClearOptions.Target | ClearOptions.Stencil,
            new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A), 0, 0);

    public void Copy(Texture from, RenderTexture to, Material? material = null) => Copy(from, textures.Target(to), to, material);

    /// <summary>Lays a picture over what is there already, in the window without a target.</summary>
    public void Lay(RenderTexture picture, RenderTexture? over, float opacity)
    {
        Begin(over is null ? null : textures.Target(over), BlendState.AlphaBlend);
        Draw(textures.Target(picture), opacity);
    }

    /// <summary>Copies into the window.</summary>
    public void CopyToWindow(RenderTexture from) => Copy(from, null, from, null);

    void Copy(Texture from, RenderTarget2D? to, Texture size, Material? material)
    {
        if (textures.Find(from) is not { } source)
            return;
        if (material?.Kind == MaterialKinds.Blur && material.Get<float[]>("_GaussWeight", []) is { Length: > 1 } weights)
        {
            Blur(source, to, size.Width, size.Height, weights);
            return;
        }
        Begin(to, BlendState.Opaque);
        switch (material?.Kind)
        {
            case MaterialKinds.Wave:
                effect.CurrentTechnique.Passes[0].Apply();
                device.Textures[0] = source;
                mesh.DrawWave(material, (float)size.Width / size.Height);
                return;
            case MaterialKinds.Tint:
                var color = material.Get("_OutColor", Color.Clear);
                Draw(source, color, color.A);
                return;
            case MaterialKinds.Mask:
                Draw(source);
                if (material.Get<Texture?>("_MaskTex", null) is { } mask && textures.Find(mask) is { } shape)
                    Darken(shape, material.Get("_Dark", 0.7f));
                return;
            case { } kind when kind != MaterialKinds.Blur && reported.Add(kind):
                Log.Warning($"Whole pictures cannot be drawn with a material of the kind \"{kind}\": {material.Name}");
                break;
        }
        Draw(source);
    }

    void Begin(RenderTarget2D? to, BlendState blend)
    {
        device.SetRenderTarget(to);
        device.BlendState = blend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        device.SamplerStates[0] = SamplerState.LinearClamp;
    }

    void Draw(Texture2D source, float share = 1)
    {
        effect.Alpha = share;
        effect.CurrentTechnique.Passes[0].Apply();
        device.Textures[0] = source;
        mesh.Draw();
        effect.Alpha = 1;
    }

    /// <summary>Draws a picture mixed with a colour.</summary>
    void Draw(Texture2D source, Color color, float share)
    {
        tinted.FogColor = new Vector3(color.R, color.G, color.B);
        // Everything lies at depth 0, where this gives just the wanted share.
        tinted.FogStart = share;
        tinted.FogEnd = share - 1;
        tinted.CurrentTechnique.Passes[0].Apply();
        device.Textures[0] = source;
        mesh.Draw();
    }

    /// <summary>Leaves of the target all where the shape is opaque, and where it is not, all but a share.</summary>
    void Darken(Texture2D shape, float share)
    {
        device.BlendState = darkening;
        var left = (int)(255 * (1 - share));
        device.BlendFactor = new Microsoft.Xna.Framework.Color(left, left, left, 255);
        Draw(shape, new Color(share, share, share), 1);
    }

    /// <summary>Adds up shifted copies, first along the rows, then along the columns. Half floats keep the sums exact.</summary>
    void Blur(Texture2D source, RenderTarget2D? to, int width, int height, float[] weights)
    {
        var (rows, columns) = (Rent(width, height, ColorDepth.HalfFloats), Rent(width, height, ColorDepth.HalfFloats));
        AddShifted(source, textures.Target(rows), 1f / width, 0, weights);
        AddShifted(textures.Target(rows), textures.Target(columns), 0, 1f / height, weights);
        Begin(to, BlendState.Opaque);
        Draw(textures.Target(columns));
        Return(rows);
        Return(columns);
    }

    void AddShifted(Texture2D source, RenderTarget2D to, float stepX, float stepY, float[] weights)
    {
        Begin(to, BlendState.Opaque);
        for (var i = 0; i < weights.Length; i++)
        {
            var by = i - weights.Length / 2;
            mesh.Shift(by * stepX, by * stepY);
            Draw(source, weights[i]);
            device.BlendState = sum;
        }
        mesh.Shift(0, 0);
    }

    public void Dispose()
    {
        foreach (var (picture, _) in spare)
            picture.Dispose();
        effect.Dispose();
        tinted.Dispose();
    }
}
