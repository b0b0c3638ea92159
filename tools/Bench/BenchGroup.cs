namespace Bench;

/// <summary>What <c>./bench NAME</c> runs. A new group is a subclass in a folder of its own; it is found by its base class.</summary>
internal abstract class BenchGroup
{
    public static IReadOnlyList<BenchGroup> All { get; } =
    [
        .. from type in typeof(BenchGroup).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(BenchGroup)) && !type.IsAbstract
           orderby type.Name
           select (BenchGroup)Activator.CreateInstance(type)!,
    ];

    public abstract string Name { get; }

    /// <summary>A long group (kills, careers, balance) runs only when it is named.</summary>
    public virtual bool IsLong => false;

    /// <summary>The number at the end of the command. It multiplies the counts of a soak.</summary>
    public double Scale { get; set; } = 1;

    public abstract void Run(Report report);

    /// <summary>
    /// For a group that starts this program again as a child process: handles the child's arguments and returns true, or
    /// returns false when they are not this group's.
    /// </summary>
    public virtual bool RunChild(string[] arguments) => false;

    protected int Scaled(int count) => Math.Max((int)(count * Scale), 1);
}
