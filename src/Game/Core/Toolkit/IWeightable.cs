namespace Game.Core;

/// <summary>Something that is drawn by lot. Who weighs 0 or less is never drawn.</summary>
public interface IWeightable
{
    float Weight { get; }
}

/// <summary>Has another weight in a second kind of draw.</summary>
public interface IWeightSecondTable
{
    float Weight2 { get; }
}
