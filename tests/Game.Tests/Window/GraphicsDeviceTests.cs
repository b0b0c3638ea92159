/*
 * Runs a GraphicsDevice on hand-made native functions and counts the calls that need a vertex
 * array while none is bound. Find returns a function pointer for each name that the device looks
 * up. The functions are static, as unmanaged callbacks must be, so they share the bound array and
 * the count in static fields, which a further test would find as this one left them.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Desktop;
using Silk.NET.OpenGL;

namespace Game.Tests;

/// <summary>A stand-in for the driver of a Mac, which refuses calls that all drivers on Linux accept.</summary>
public sealed unsafe class GraphicsDeviceTests
{
    private static uint names;
    private static uint array;
    private static int refused;

    [Fact]
    public void What_belongs_to_a_vertex_array_is_only_called_while_one_is_bound()
    {
        using (GraphicsDevice device = new(GL.GetApi(Find)))
            device.Draw(new Vertex[4], [], []);

        Assert.Equal((true, 0), (array != 0, refused));
    }

    /// <summary>
    /// Functions without a case of their own get one that ignores its arguments and returns 0.
    /// </summary>
    private static nint Find(string function) => (nint)(function switch
    {
        "glGetString" => (delegate* unmanaged<int, byte*>)&GetString,
        "glGetShaderiv" or "glGetProgramiv" => (delegate* unmanaged<uint, int, int*, void>)&GetStatus,
        "glGenVertexArrays" => (delegate* unmanaged<int, uint*, void>)&Generate,
        "glBindVertexArray" => (delegate* unmanaged<uint, void>)&BindVertexArray,
        "glBindBuffer" => (delegate* unmanaged<GLEnum, uint, void>)&BindBuffer,
        "glVertexAttribPointer" or "glEnableVertexAttribArray" or "glDrawElements" => (delegate* unmanaged<void>)&UseVertexArray,
        _ => (void*)(delegate* unmanaged<nint>)&DoNothing,
    });

    /// <summary>
    /// The bytes of a UTF-8 literal lie in the assembly's data, end with a zero and are not moved
    /// by the garbage collector, so the pointer stays valid.
    /// </summary>
    [UnmanagedCallersOnly]
    private static byte* GetString(int name) => (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetReference("a graphics card"u8));

    /// <summary>
    /// Answers 1, which is true in OpenGL, so shaders count as compiled and programs as linked.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void GetStatus(uint item, int name, int* value) => *value = 1;

    /// <summary>
    /// Names start at 1, because 0 means that nothing is bound.
    /// </summary>
    [UnmanagedCallersOnly]
    private static void Generate(int count, uint* created)
    {
        for (int i = 0; i < count; i++)
            created[i] = ++names;
    }

    [UnmanagedCallersOnly]
    private static void BindVertexArray(uint name) => array = name;

    [UnmanagedCallersOnly]
    private static void BindBuffer(GLEnum target, uint name)
    {
        // Only the element buffer is part of a vertex array's state; other buffers may be bound
        // without one.
        if (target == GLEnum.ElementArrayBuffer && array == 0)
            refused++;
    }

    [UnmanagedCallersOnly]
    private static void UseVertexArray()
    {
        if (array == 0)
            refused++;
    }

    [UnmanagedCallersOnly]
    private static nint DoNothing() => 0;
}
