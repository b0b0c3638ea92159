namespace Game.Meta;

public enum ESubscription
{
    Normal = 0,

    /// <summary>Also makes rewarded ads free.</summary>
    Vip = 1,
}
