/*
 * Builds one OpenGL program from the embedded sources quads.vert and quads.frag. The constructor
 * does what is needed once: it compiles, links, looks up the uniforms and assigns the texture
 * units. Use then makes the program current and passes the values that can change between draws.
 * Everything, Dispose included, needs the context that gl belongs to.
 */
using System.Numerics;
using System.Reflection;
using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>The shader for quads, either complete or reduced to one type of paint.</summary>
internal sealed class QuadProgram : IDisposable
{
    private const int Pages = 8;

    private readonly GL gl;
    private readonly uint program;
    private readonly int sizeAt;
    private readonly int clipsAt;

    /// <param name="gl">The functions of the driver.</param>
    /// <param name="defines">Preprocessor lines of the shader, such as "#define UNCLIPPED".</param>
    public QuadProgram(GL gl, string defines = "")
    {
        this.gl = gl;
        // GLSL wants #version before any other statement, so the defines follow it. The #line
        // makes the driver count errors from the shader's own text and not from this head.
        string head = $"#version 330 core\n{defines}\n#line 1\n";
        program = gl.CreateProgram();
        uint vertex = Compile(ShaderType.VertexShader, head + Read("quads.vert"));
        uint fragment = Compile(ShaderType.FragmentShader, head + Read("quads.frag"));
        gl.LinkProgram(program);

        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The driver cannot link the shader: {gl.GetProgramInfoLog(program)}");

        // The program keeps what it needs of them.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);

        sizeAt = gl.GetUniformLocation(program, "size");
        clipsAt = gl.GetUniformLocation(program, "clips");
        gl.UseProgram(program);
        // Uniform1 writes to the program in use, hence UseProgram before it. Unit 0 holds the
        // letters, and page0 to page7 read units 1 to 8.
        gl.Uniform1(gl.GetUniformLocation(program, "letters"), 0);

        for (int i = 0; i < Pages; i++)
            gl.Uniform1(gl.GetUniformLocation(program, $"page{i}"), i + 1);
    }

    public void Use(Vector2 size, ReadOnlySpan<Vector4> clips)
    {
        gl.UseProgram(program);
        gl.Uniform2(sizeAt, size);

        // The location is -1 if the linked shader has no active clips, and an empty span has no
        // clips[0] to refer to. The count is in vectors, not floats.
        if (clipsAt >= 0 && !clips.IsEmpty)
            gl.Uniform4(clipsAt, (uint)clips.Length, in clips[0].X);
    }

    public void Dispose() => gl.DeleteProgram(program);

    private uint Compile(ShaderType type, string source)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);

        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The driver cannot compile the {type}: {gl.GetShaderInfoLog(shader)}");

        gl.AttachShader(program, shader);
        return shader;
    }

    private static string Read(string name)
    {
        using Stream file = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The shader {name} is not part of the program.");
        using StreamReader reader = new(file);
        return reader.ReadToEnd();
    }
}
