namespace Game.Online;

/// <summary>Where the game may send something. Nothing is sent to an address that is empty, as all are unless set.</summary>
public sealed class WebSettings
{
    /// <summary>The developers' channel for log messages.</summary>
    public string LogWebhook { get; init; } = "";

    /// <summary>What the paths of the JSON interface hang on.</summary>
    public string ApiUrl { get; init; } = "";

    /// <summary>Goes into every cloud message as its "secretkey".</summary>
    public string MessageKey { get; init; } = "mossgatefx";

    public string Company { get; init; } = "Gatebreakers";
    public string Product { get; init; } = "Gatebreakers";
}
