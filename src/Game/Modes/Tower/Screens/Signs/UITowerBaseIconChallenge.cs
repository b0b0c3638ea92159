using System.Numerics;

namespace Game.Modes;

/// <summary>The round sign of a rule.</summary>
public abstract class UITowerBaseIconChallenge : Widget
{
    public const float Diameter = 256;

    protected UITowerBaseIconChallenge(string picture)
    {
        Size = new Vector2(Diameter);
        TouchMode = TouchMode.Transparent;
        Add(new Image(picture) { Size = new Vector2(Diameter) });
    }

    public virtual void SetData(ChallengeData data)
    {
    }

    /// <summary>Adds a large number over the lower rim.</summary>
    protected void AddNumber(Func<Phrase> text) => Add(new Label { Text = text, Style = TextStyle.Huge with { Size = 88 }, At = new Vector2(0, -96) });
}
