namespace Game.Online;

/// <summary>How a stand-in answers a request.</summary>
public enum EServiceBehaviour
{
    On,

    /// <summary>It never answers.</summary>
    Off,

    /// <summary>It answers late.</summary>
    Slow,

    /// <summary>It refuses the request.</summary>
    Failing,

    /// <summary>It gives an answer that makes no sense.</summary>
    Nonsense,

    /// <summary>It sends each of its notifications twice.</summary>
    Twice,
}
