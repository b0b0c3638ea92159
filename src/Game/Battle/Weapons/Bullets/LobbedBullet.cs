namespace Game.Battle;

/// <summary>A thrown bullet that does not end when its arc leaves the view, since it comes down again.</summary>
public sealed class LobbedBullet : HandBomb
{
    public override void OnVisible(bool isVisible)
    {
    }
}
