/*
 * Keeps a copy in fields of the OpenGL state that was last set, and skips calls that would change
 * nothing. Draw runs ForgetState at the start of a picture, which brings fields and context into
 * step; from then on Use and the Set methods compare the wanted value with the field, store it and
 * only then call OpenGL. Tracked state therefore has to be changed through these methods, or a
 * later call is skipped while the context holds something else. Bindings of textures and
 * framebuffers and the viewport are not tracked, so they are set on every call.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// What OpenGL is set to now, so that it is told only what changes.
public sealed unsafe partial class GlRenderer
{
    private enum Blending : byte
    {
        Unknown,
        Replace,

        /// <summary>Covers by its alpha; with alpha 0 it adds.</summary>
        Over,
        Subtract,

        /// <summary>Takes a share of what is there.</summary>
        Darken,
        Add,
        Multiply,
        Lighten,
    }

    private enum Culling : byte
    {
        Unknown,
        None,
        Back,
        BackOfMirrored,
    }

    /// <summary>What is no backdrop has depth of its own.</summary>
    private const int InScene = -1;

    /// <summary>So little that nothing of the scene comes between: near 0 floats are that fine, near 1 no buffer is.</summary>
    private const double BetweenBackdrops = 1e-12;
    private const double BetweenBackdropsNearOne = 1.0 / (1 << 23);

    /// <summary>
    /// Keyed by both shader names and the exact defines text, so the same shaders with other
    /// defines are a separate program. Dispose deletes them all.
    /// </summary>
    private readonly Dictionary<(string, string, string), GpuProgram> programs = [];

    /// <summary>Near is 1 and far is 0: with floats that is sharp at any distance. Old drivers can't.</summary>
    private readonly bool hasReversedDepth;

    private Blending blending;
    private Culling culling;
    /// <summary>
    /// Null stands for unknown: it equals neither true nor false, so the next SetDepth reaches
    /// OpenGL whatever it asks for.
    /// </summary>
    private bool? depthTest;
    private bool? depthWrite;
    private bool isLifted;
    private int backdrop;
    private bool sharesCoverage;
    private GpuProgram? program;

    /// <summary>
    /// Blending, culling, depth and program become unknown, so their next setter always acts. Lift,
    /// backdrop and coverage have no unknown value; their fields and the context must be reset
    /// together here, or their setters would return early on a wrong match.
    /// </summary>
    private void ForgetState()
    {
        blending = Blending.Unknown;
        culling = Culling.Unknown;
        depthTest = null;
        depthWrite = null;
        program = null;
        isLifted = false;
        backdrop = InScene;
        gl.DepthRange(0, 1);
        sharesCoverage = false;
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.Disable(EnableCap.SampleAlphaToCoverage);
        gl.Disable(EnableCap.SampleAlphaToOne);
        // Nearer means larger with reversed depth and smaller without, hence the two signs. The
        // offset has no effect until SetLifted enables it.
        gl.PolygonOffset(hasReversedDepth ? 2 : -2, hasReversedDepth ? 16 : -16);
        // Front faces wind clockwise on the screen.
        gl.FrontFace(FrontFaceDirection.CW);
        // Scissor and colour mask also limit glClear, so leftovers from elsewhere would leave
        // parts of a target uncleared.
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.ColorMask(true, true, true, true);
        // The default clip range of -1 to 1 is halved and shifted on its way to depth, which would
        // lose the fineness that floats have near 0.
        if (hasReversedDepth) gl.ClipControl(ClipControlOrigin.LowerLeft, ClipControlDepth.ZeroToOne);
        // Equality has to pass: backdrop 0 lies at exactly the depth that the buffer is cleared
        // to.
        gl.DepthFunc(hasReversedDepth ? DepthFunction.Gequal : DepthFunction.Lequal);
        gl.ClearDepth(hasReversedDepth ? 0 : 1);
    }

    private GpuProgram Program(string vertex, string fragment, string defines = "")
    {
        var key = (vertex, fragment, defines);
        if (!programs.TryGetValue(key, out var made)) programs[key] = made = new GpuProgram(device, vertex, fragment, defines);
        return made;
    }

    private void Use(GpuProgram wanted)
    {
        if (program == wanted) return;
        program = wanted;
        wanted.Use();
    }

    private void Bind(GpuProgram reader, string sampler, uint texture, TextureTarget target = TextureTarget.Texture2D)
    {
        // A negative unit means that the program has no such sampler; then no binding changes.
        int unit = reader.UnitOf(sampler);
        if (unit < 0) return;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(target, texture);
    }

    private void Bind(GpuProgram reader, string sampler, Texture texture)
    {
        // Asks for the unit first because GpuTexture.Of may upload the pixels, which would be
        // wasted on a program that doesn't read them.
        if (reader.UnitOf(sampler) >= 0) Bind(reader, sampler, GpuTexture.Of(device, texture).Name);
    }

    private void SetBlend(Blending wanted)
    {
        if (blending == wanted) return;
        blending = wanted;
        if (wanted == Blending.Replace)
        {
            // Equation and factors may stay as they are, since every blending mode sets both
            // again.
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        // Subtract takes the source from what is there, and Lighten keeps the larger of the two,
        // whatever the factors. Alpha is added in every mode.
        gl.BlendEquationSeparate(wanted switch
        {
            Blending.Subtract => BlendEquationModeEXT.FuncReverseSubtract,
            Blending.Lighten => BlendEquationModeEXT.Max,
            _ => BlendEquationModeEXT.FuncAdd,
        }, BlendEquationModeEXT.FuncAdd);
        switch (wanted)
        {
            case Blending.Over:
                // The source counts in full, so its colour must already be multiplied by its
                // alpha: 0.5 with alpha 0.5 over 1 gives 0.5 + 1 * 0.5 = 1.
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blending.Subtract or Blending.Add or Blending.Lighten:
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
                break;
            case Blending.Multiply:
                gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcColor);
                break;
            case Blending.Darken:
                // Colour 0.25 over 0.8 leaves 0.8 * 0.75 = 0.6; the alpha that is there stays.
                gl.BlendFuncSeparate(BlendingFactor.Zero, BlendingFactor.OneMinusSrcColor, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
    }

    /// <summary>
    /// Test and write are compared separately, so changing one costs one call. OpenGL writes no
    /// depth while the test is off, even with write true.
    /// </summary>
    private void SetDepth(bool test, bool write)
    {
        if (depthTest != test)
        {
            depthTest = test;
            if (test) gl.Enable(EnableCap.DepthTest);
            else gl.Disable(EnableCap.DepthTest);
        }
        if (depthWrite == write) return;
        depthWrite = write;
        gl.DepthMask(write);
    }

    /// <summary>Draws a little nearer than it stands.</summary>
    private void SetLifted(bool lifted)
    {
        if (isLifted == lifted) return;
        isLifted = lifted;
        if (lifted) gl.Enable(EnableCap.PolygonOffsetFill);
        else gl.Disable(EnableCap.PolygonOffsetFill);
    }

    /// <summary>Draws behind everything, wherever it stands; the higher its number, the farther before the other backdrops.</summary>
    private void SetBackdrop(int number)
    {
        if (backdrop == number) return;
        backdrop = number;
        // Both ends of the range get this one value, so the whole shape lands on a single depth.
        // Number 3 gives 3e-12 with reversed depth, otherwise about 0.99999964; both are slightly
        // nearer than number 2.
        double depth = hasReversedDepth ? number * BetweenBackdrops : 1 - number * BetweenBackdropsNearOne;
        gl.DepthRange(number == InScene ? 0 : depth, number == InScene ? 1 : depth);
    }

    /// <summary>Lets alpha say how many of a pixel's samples are covered; what is written is opaque.</summary>
    private void SetCoverage(bool shares)
    {
        if (sharesCoverage == shares) return;
        sharesCoverage = shares;
        if (shares)
        {
            // Coverage is taken from the alpha before the second switch replaces it with 1, so
            // both belong together.
            gl.Enable(EnableCap.SampleAlphaToCoverage);
            gl.Enable(EnableCap.SampleAlphaToOne);
        }
        else
        {
            gl.Disable(EnableCap.SampleAlphaToCoverage);
            gl.Disable(EnableCap.SampleAlphaToOne);
        }
    }

    private void SetCull(Culling wanted)
    {
        if (culling == wanted) return;
        culling = wanted;
        if (wanted == Culling.None)
        {
            gl.Disable(EnableCap.CullFace);
            return;
        }
        gl.Enable(EnableCap.CullFace);
        // Mirroring turns the winding round, so the faces that point away then count as front
        // faces.
        gl.CullFace(wanted == Culling.Back ? TriangleFace.Back : TriangleFace.Front);
    }

    /// <param name="instead">Another framebuffer of the same size.</param>
    private void Target(GpuTexture target, Vector4 part, uint? instead = null)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, instead ?? target.Framebuffer);
        // Rounds the edges, not the size, so that neighbouring parts meet: halves of 101 pixels
        // become 0 to 50 and 50 to 101, where rounded sizes would leave a column out.
        int left = (int)MathF.Round(part.X * target.Width);
        int bottom = (int)MathF.Round(part.Y * target.Height);
        int right = (int)MathF.Round((part.X + part.Z) * target.Width);
        int top = (int)MathF.Round((part.Y + part.W) * target.Height);
        // At least one pixel, which also keeps a negative difference from becoming a huge unsigned
        // size.
        gl.Viewport(left, bottom, (uint)Math.Max(1, right - left), (uint)Math.Max(1, top - bottom));
    }

    private void Clear(GpuTexture target, Vector4 color)
    {
        // Stays bound afterwards. The whole target is cleared, since a viewport doesn't limit
        // glClear.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        Clear(color, false);
    }

    private void Clear(Vector4? color, bool depth)
    {
        var what = (ClearBufferMask)0;
        if (color is { } c)
        {
            gl.ClearColor(c.X, c.Y, c.Z, c.W);
            what |= ClearBufferMask.ColorBufferBit;
        }
        if (depth)
        {
            // The depth mask applies to clearing too, so it must be on; the field follows, so that
            // the next SetDepth can turn it off again.
            depthWrite = true;
            gl.DepthMask(true);
            what |= ClearBufferMask.DepthBufferBit;
        }
        if (what != 0) gl.Clear(what);
    }

    /// <summary>One triangle over everything; <paramref name="share"/> is the target's part of the whole picture.</summary>
    private void DrawFullScreen(float share)
    {
        // A core context refuses to draw without a vertex array. This one stays bound, so whatever
        // draws next has to bind its own.
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        RenderStats.FullScreenPasses += share;
    }
}
