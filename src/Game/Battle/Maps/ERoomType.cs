namespace Game.Battle;

/// <summary>What a room is for. It decides the music and whether the stage is announced.</summary>
public enum ERoomType
{
    Normal = 0,
    Angel = 1,
    Supply = 2,
    Boss = 3,
}
