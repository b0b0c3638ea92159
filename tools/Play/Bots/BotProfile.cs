namespace Play;

/// <summary>How well and in which manner a bot plays.</summary>
public sealed record BotProfile(string Name)
{
    /// <summary>Keeps its distance and dodges what it sees.</summary>
    public static BotProfile Careful { get; } = new("careful");

    /// <summary>Stands close, reacts late and overlooks most dangers.</summary>
    public static BotProfile Reckless { get; } = new("reckless") { ReactionSeconds = 0.45f, Attention = 0.35f, KeptDistance = 1.5f, BuysRevive = false };

    /// <summary>Plays fairly well, but pauses, resizes, closes the game and resumes at random.</summary>
    public static BotProfile Restless { get; } = new("restless") { Attention = 0.8f, InterruptionsPerMinute = 5 };

    /// <summary>One of each manner, for checks of reliability.</summary>
    public static IReadOnlyList<BotProfile> All { get; } = [Careful, Reckless, Restless];

    /// <summary>A beginner: slow to react, misses two dangers in five, and takes any card.</summary>
    public static BotProfile New { get; } = new("new")
    {
        ReactionSeconds = 0.42f,
        Attention = 0.6f,
        DecisionSeconds = 0.2f,
        KeptDistance = 3,
        ReadingSeconds = 4,
        BuysRevive = false,
        PlayTime = 1.5,
    };

    public static BotProfile Usual { get; } = new("usual")
    {
        ReactionSeconds = 0.32f,
        Attention = 0.8f,
        DecisionSeconds = 0.14f,
        KeptDistance = 3.5f,
        ReadingSeconds = 3,
        BuysRevive = false,
    };

    /// <summary>An expert, but a person: telling one danger from another and choosing an answer takes a quarter of a second, and some are missed.</summary>
    public static BotProfile Good { get; } = new("good")
    {
        ReactionSeconds = 0.25f,
        Attention = 0.93f,
        ReadingSeconds = 2,
        BuysRevive = false,
        PicksRareCards = true,
        PlayTime = 0.7,
    };

    /// <summary>The three players that the balance is measured with. Their numbers stay as they are; the tables are tuned.</summary>
    public static IReadOnlyList<BotProfile> Skills { get; } = [New, Usual, Good];

    /// <summary>Never dodges. It shows whether an attack can hit at all.</summary>
    public static BotProfile Blind { get; } = new("blind") { Attention = 0, KeptDistance = 0, BuysRevive = false };

    /// <summary>How long a danger has to be in sight before the bot reacts to it.</summary>
    public float ReactionSeconds { get; init; } = 0.22f;

    /// <summary>The share of dangers that it notices at all.</summary>
    public float Attention { get; init; } = 0.95f;

    /// <summary>Seconds between two decisions.</summary>
    public float DecisionSeconds { get; init; } = 0.1f;

    /// <summary>It backs away from enemies that come closer than this.</summary>
    public float KeptDistance { get; init; } = 4;

    /// <summary>Seconds that it looks at a panel before it answers.</summary>
    public float ReadingSeconds { get; init; } = 0.5f;

    /// <summary>Takes the revive when the wallet has the gems for it.</summary>
    public bool BuysRevive { get; init; } = true;

    /// <summary>Takes the revive when the player owns a card for it.</summary>
    public bool UsesReviveCards { get; init; }

    /// <summary>Takes the card with the most points, not any.</summary>
    public bool PicksRareCards { get; init; }

    /// <summary>The hours that it is planned to need for a world, relative to the usual player's.</summary>
    public double PlayTime { get; init; } = 1;

    public float InterruptionsPerMinute { get; init; }

    public static BotProfile? Named(string name) => All.Concat(Skills).Append(Blind).FirstOrDefault(profile => profile.Name == name);
}
