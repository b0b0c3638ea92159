using System.Numerics;
using System.Reflection;
using System.Text;
using Raylib_cs;

namespace Desktop;

/// <summary>The shader for quads, either complete or reduced to one type of paint.</summary>
internal sealed unsafe class QuadProgram : IDisposable
{
    private const int Pages = 8;

    private readonly uint program;
    private readonly int sizeAt;
    private readonly int clipsAt;

    /// <param name="defines">Preprocessor lines of the shader, such as "#define UNCLIPPED".</param>
    public QuadProgram(string defines = "")
    {
        string head = $"#version 330\n{defines}\n#line 1\n";

        fixed (byte* vertex = Text(head + Read("quads.vert")))
        fixed (byte* fragment = Text(head + Read("quads.frag")))
            program = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);

        sizeAt = PlaceOf("size");
        clipsAt = PlaceOf("clips");
        Rlgl.EnableShader(program);
        SetSlot("letters", 0);

        for (int i = 0; i < Pages; i++)
            SetSlot($"page{i}", i + 1);
    }

    public void Use(Vector2 size, ReadOnlySpan<Vector4> clips)
    {
        Rlgl.EnableShader(program);
        Rlgl.SetUniform(sizeAt, &size, (int)ShaderUniformDataType.Vec2, 1);

        if (clipsAt < 0 || clips.IsEmpty)
            return;

        fixed (Vector4* data = clips)
            Rlgl.SetUniform(clipsAt, data, (int)ShaderUniformDataType.Vec4, clips.Length);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(program);

    private void SetSlot(string name, int slot)
    {
        int place = PlaceOf(name);

        if (place >= 0)
            Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    private int PlaceOf(string name)
    {
        fixed (byte* text = Text(name))
            return Rlgl.GetLocationUniform(program, (sbyte*)text);
    }

    /// <summary>Zero-terminated, as required by the driver.</summary>
    private static byte[] Text(string text) => Encoding.ASCII.GetBytes(text + '\0');

    private static string Read(string name)
    {
        using Stream file = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The shader {name} is not part of the program.");
        using StreamReader reader = new(file);
        return reader.ReadToEnd();
    }
}
