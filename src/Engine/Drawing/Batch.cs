using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Collects quads in call order and sends them to the device in as few draw calls as possible: sprites of several pages, letters,
/// shapes, glow and clipping share one call. Every method takes a matrix from the shape's local space to the current space (world
/// units, or design pixels on screens; y up). A sprite's local space is its drawing, with the pivot at the origin.
/// </summary>
public sealed partial class Batch(IGraphicsDevice? device = null)
{
    /// <summary>The maximum number of quads per draw call, as indices have 16 bits.</summary>
    public const int QUADS = 16_384;

    private readonly Vertex[] vertices = GC.AllocateUninitializedArray<Vertex>(QUADS * 4);
    private readonly AtlasPage?[] pages = new AtlasPage?[Paint.PAGES];
    private readonly byte[] slots = new byte[1024];
    private int count;
    private int usedPages;
    private State state = State.Start;

    /// <summary>The number of quads drawn since <see cref="Begin"/>.</summary>
    public int Quads { get; private set; }

    /// <summary>The number of draw calls since <see cref="Begin"/>.</summary>
    public int Calls { get; private set; }

    /// <summary>Transforms the current space to window pixels.</summary>
    public ref readonly Matrix3x2 View => ref state.View;

    /// <summary>The length of an art unit in the current space: 0.01 in the world, 1 on screens.</summary>
    public float ArtUnit => state.ArtUnit;

    /// <summary>Starts a new frame.</summary>
    public void Begin()
    {
        state = State.Start;
        count = usedPages = lastClip = usedClips = 0;
        pages.AsSpan().Clear();
        Quads = Calls = 0;
    }

    public void End() => Flush();

    /// <summary>Draws in another space until the scope is disposed.</summary>
    public Scope Space(in Matrix3x2 view, float artUnit)
    {
        Scope scope = new(this);
        state.Enter(view, artUnit);
        return scope;
    }

    /// <summary>Transforms everything drawn until the scope is disposed.</summary>
    public Scope Inside(in Matrix3x2 matrix)
    {
        Scope scope = new(this);
        state.Enter(matrix * state.View, state.ArtUnit);
        return scope;
    }

    /// <summary>Multiplies the opacity of everything drawn until the scope is disposed.</summary>
    public Scope Fade(float alpha)
    {
        Scope scope = new(this);
        state.Alpha *= Math.Clamp(alpha, 0, 1);
        return scope;
    }

    /// <summary>Draws all sprites in greyscale until the scope is disposed.</summary>
    public Scope Grey()
    {
        Scope scope = new(this);
        state.Grey = Paint.GREY;
        return scope;
    }

    /// <summary>Adds everything drawn until the scope is disposed to the picture as light. The strength is from 0 to 1.</summary>
    public Scope Glow(float strength)
    {
        Scope scope = Fade(strength);
        state.Grey = Paint.GLOW;
        return scope;
    }

    /// <summary>Lets each widget add itself to the picture as light of this strength, until the surrounding scope is disposed.</summary>
    internal void Lighten(float strength) => state.Light = strength;

    internal float Light => state.Light;

    /// <summary>For benchmarks.</summary>
    internal Vertex[] Buffer => vertices;

    /// <summary>Sends all pending quads to the device and resets the page bindings.</summary>
    private void Flush()
    {
        Submit();
        usedPages = 0;
        pages.AsSpan().Clear();
    }

    private void Submit()
    {
        if (count == 0)
            return;

        device?.Draw(vertices.AsSpan(0, count), pages.AsSpan(0, usedPages), clips.AsSpan(0, usedClips * 2));
        Quads += count / 4;
        Calls++;
        count = 0;
    }

    /// <summary>The slot of a page in the current draw call.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private uint SlotOf(AtlasPage page)
    {
        // No slot is larger than the last page's, so only the first access needs a bounds check.
        uint slot = slots[page.Number];
        return Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(pages), slot) == page ? slot : Bind(page);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private uint Bind(AtlasPage page)
    {
        if (usedPages == Paint.PAGES)
            Flush();

        pages[usedPages] = page;
        slots[page.Number] = (byte)usedPages;
        return (uint)usedPages++;
    }

    /// <summary>Reserves the four corners of a quad: top left, top right, bottom right, bottom left.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ref Vertex Take()
    {
        if (count == QUADS * 4)
            Submit();

        ref Vertex first = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(vertices), count);
        count += 4;
        return ref first;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private uint Bits(Color color) => state.Alpha < 1 ? color.Faded(state.Alpha).Bits : color.Bits;

    /// <summary>Restores the previous space, opacity and clip when disposed.</summary>
    public readonly ref struct Scope
    {
        private readonly Batch batch;
        private readonly State before;

        internal Scope(Batch batch) => (this.batch, before) = (batch, batch.state);

        public void Dispose() => batch.state = before;
    }

    internal struct State
    {
        public static readonly State Start = CreateStart();

        public Matrix3x2 View;
        public float ArtUnit;
        public float Alpha;

        /// <summary>The strength of the light that widgets add.</summary>
        public float Light;

        // The axes of a sprite: the view's axes scaled to art units. The y axis is inverted, as drawings have y down.
        public Vector128<float> Across;

        public Vector128<float> Along;

        /// <summary>The clip's number in the format of the vertices.</summary>
        public uint Clip;

        /// <summary>Greyscale, glow or neither.</summary>
        public uint Grey;

        /// <summary>The flags of everything drawn now.</summary>
        public readonly uint Common => Clip | Grey;

        public void Enter(in Matrix3x2 view, float artUnit)
        {
            View = view;
            ArtUnit = artUnit;
            Across = Vector128.Create(view.M11, view.M12, -view.M11, -view.M12) * artUnit;
            Along = Vector128.Create(view.M21, view.M22, -view.M21, -view.M22) * artUnit;
        }

        private static State CreateStart()
        {
            State start = new() { Alpha = 1 };
            start.Enter(Matrix3x2.Identity, 1);
            return start;
        }
    }
}
