namespace Game.Online;

public interface IDateTime
{
    DateTime Now { get; }

    DateTime NowUtc { get; }
}
