using Game.Data;

namespace Game.Battle;

/// <summary>The kinds of health bars. A mode adds a kind of its own with <c>AddHealthBar</c>.</summary>
public static class HealthBars
{
    extension(EventKey)
    {
        /// <summary>Raised when a bar has been bound to an actor.</summary>
        public static EventKey<HealthBarBase, ActorBase> OnHealthBarSpawn => new(10036);
    }

    public static void AddHealthBar(this Templates templates, ECharacterType kind, Func<HealthBarBase> create) =>
        templates.Add(AddressOf(kind), () => new SceneObject { Components = [create()] });

    /// <summary>Creates the bar of an actor. Returns null and logs a warning if there is no bar of its kind.</summary>
    internal static HealthBarBase? Create(ActorBase actor)
    {
        ECharacterType kind = actor.Tagger.HasTag(ETag.Guild) ? ECharacterType.BossGuild
            : actor.Tagger.HasTag(ETag.Boss) && !actor.HasOrdinaryBar ? ECharacterType.Boss
            : actor.GetCharacterType();

        return Host.Current.Templates.Create(AddressOf(kind)).Find<HealthBarBase>();
    }

    private static string AddressOf(ECharacterType kind) => $"HealthBar/{kind}";
}
