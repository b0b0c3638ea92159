namespace Game.Online;

/// <summary>The kinds of ads that a handler announces.</summary>
public enum EAdFormat
{
    Rewarded,
    Interstitial,
    OpenAd,
    Banner,
}
