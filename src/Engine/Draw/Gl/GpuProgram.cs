/*
 * Builds an OpenGL program from two shader texts and sets its uniforms by name. The texts come
 * from embedded resources through Read, except that ForEffect brings its own fragment text;
 * Compile then puts the version and the defines in front. The constructor links them, binds the
 * Frame block, and records each uniform's location and each sampler's texture unit. The setters
 * write to whichever program is in use, so Use has to come before them.
 */
using System.Numerics;
using System.Text;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>A vertex and a fragment shader linked together, with the places of their settings looked up once.</summary>
internal sealed unsafe class GpuProgram
{
    /// <summary>Texture units by the names that shaders use; names that are not listed get the ones after them.</summary>
    private static readonly string[] FixedSamplers = ["mainTexture", "secondTexture", "surfaces", "relief", "shadowMap", "mirror"];

    /// <summary>
    /// Stands before the text of an image effect, which can therefore use these names without
    /// declaring them, and must not declare them again. farness scales and shifts the stored depth
    /// by _DepthCurve.
    /// </summary>
    private const string EffectHeader = """
        in vec2 uv;
        out vec4 result;
        uniform sampler2D _MainTex;
        uniform vec4 _MainTex_Size;
        uniform sampler2D _Depth;
        uniform vec4 _DepthCurve;
        float farness(vec2 at)
        {
            return texture(_Depth, at).r * _DepthCurve.x + _DepthCurve.y;
        }

        """;

    private readonly GL gl;
    private readonly uint name;
    /// <summary>
    /// Holds only uniforms that the linked program really uses and that have a location; Set passes
    /// over other names silently, so one caller can serve shaders with different settings.
    /// </summary>
    private readonly Dictionary<string, int> locations = [];
    private readonly Dictionary<string, int> units = [];
    private readonly int objectLocation;

    /// <param name="defines">Switches that the sources ask for, separated by spaces.</param>
    public GpuProgram(GlDevice device, string vertex, string fragment, string defines = "") : this(device, vertex, fragment, defines, Read(fragment))
    {
    }

    /// <summary>
    /// Here vertex names a resource to read, while fragment only labels error messages, as its text
    /// is already in fragmentText.
    /// </summary>
    private GpuProgram(GlDevice device, string vertex, string fragment, string defines, string fragmentText)
    {
        Device = device;
        gl = device.Gl;
        name = gl.CreateProgram();
        uint vertexShader = Compile(ShaderType.VertexShader, vertex, defines, Read(vertex));
        uint fragmentShader = Compile(ShaderType.FragmentShader, fragment, defines, fragmentText);
        gl.AttachShader(name, vertexShader);
        gl.AttachShader(name, fragmentShader);
        gl.LinkProgram(name);
        if (gl.GetProgram(name, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException(
                $"The shaders {vertex} and {fragment} ({defines}) do not fit together: {gl.GetProgramInfoLog(name)}");
        // Attached shaders are only marked for deletion here; OpenGL keeps them until the program
        // goes.
        gl.DeleteShader(vertexShader);
        gl.DeleteShader(fragmentShader);
        // Uniform1 in the loop below writes to the current program, so this one must be in use
        // first. It stays in use afterwards.
        gl.UseProgram(name);
        uint frame = gl.GetUniformBlockIndex(name, "Frame");
        // uint.MaxValue is OpenGL's answer for a block that the program lacks. Otherwise the block
        // reads from uniform buffer binding 0.
        if (frame != uint.MaxValue) gl.UniformBlockBinding(name, frame, 0);
        int count = gl.GetProgram(name, ProgramPropertyARB.ActiveUniforms);
        int nextUnit = FixedSamplers.Length;
        for (uint i = 0; i < count; i++)
        {
            string uniform = gl.GetActiveUniform(name, i, out _, out var type);
            int location = gl.GetUniformLocation(name, uniform);
            // Members of a uniform block are listed as active too, but have no location of their
            // own.
            if (location < 0) continue;
            locations[uniform] = location;
            if (type is not (UniformType.Sampler2D or UniformType.Sampler2DArray or UniformType.Sampler2DShadow)) continue;
            int unit = Array.IndexOf(FixedSamplers, uniform);
            // With six fixed names the first unlisted sampler gets unit 6 and the next 7, in the
            // order OpenGL lists them, so callers should ask UnitOf. Nine unlisted ones fit below
            // unit 15, on which GpuTexture changes textures.
            if (unit < 0) unit = nextUnit++;
            units[uniform] = unit;
            gl.Uniform1(location, unit);
        }
        // OpenGL lists an array under the name of its first element. Without such an array this is
        // -1, which OpenGL ignores in SetObject.
        objectLocation = locations.GetValueOrDefault("object[0]", -1);
    }

    public GlDevice Device { get; }

    /// <summary>A pass over a whole picture, from the text that an image effect brings.</summary>
    public static GpuProgram ForEffect(GlDevice device, string text) =>
        new(device, "Fullscreen.vert", "of an image effect", "", EffectHeader + text);

    public void Use() => gl.UseProgram(name);

    /// <summary>
    /// The count is in vectors of four floats, not in floats.
    /// </summary>
    public void SetObject(Vector4* values, int count) => gl.Uniform4(objectLocation, (uint)count, (float*)values);

    public void Set(string uniform, Vector4 value)
    {
        if (locations.TryGetValue(uniform, out int location)) gl.Uniform4(location, value.X, value.Y, value.Z, value.W);
    }

    public void Set(string uniform, in Matrix4x4 value)
    {
        if (!locations.TryGetValue(uniform, out int location)) return;
        // Sent untransposed: the rows of Matrix4x4 arrive as GLSL columns, so a row vector times
        // the matrix in C# becomes matrix times column vector in the shader.
        fixed (Matrix4x4* p = &value) gl.UniformMatrix4(location, 1, false, (float*)p);
    }

    /// <summary>The unit that the named sampler reads, or -1.</summary>
    public int UnitOf(string sampler) => units.GetValueOrDefault(sampler, -1);

    public void Delete() => gl.DeleteProgram(name);

    private uint Compile(ShaderType type, string file, string defines, string text)
    {
        // The version has to come before all other code, so the shader files must not bring one.
        // Defines of "A B" add two lines after it, ahead of the text that tests them.
        var source = new StringBuilder("#version 330 core\n");
        foreach (string define in defines.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            source.Append("#define ").Append(define).Append('\n');
        source.Append(text);
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source.ToString());
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The shader {file} ({defines}) does not compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    /// <summary>A shader's text with the files that it includes, each once.</summary>
    private static string Read(string file)
    {
        var text = new StringBuilder();
        using var stream = typeof(GpuProgram).Assembly.GetManifestResourceStream("Shaders." + file)
            ?? throw new InvalidOperationException($"There is no shader file named {file}.");
        using var reader = new StreamReader(stream);
        while (reader.ReadLine() is { } line)
        {
            // What follows the nine characters of "#include " is the name without its ending:
            // "#include light" reads light.glsl. Read calls itself, so included files can include
            // others, but never in a circle.
            if (line.StartsWith("#include ", StringComparison.Ordinal)) text.Append(Read(line[9..] + ".glsl"));
            else text.Append(line).Append('\n');
        }
        return text.ToString();
    }
}
