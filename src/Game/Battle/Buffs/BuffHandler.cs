using Game.Data;

namespace Game.Battle;

/// <summary>Owns the buffs of an actor: creates them, raises their levels, ticks them and records picks in the run.</summary>
public sealed class BuffHandler : Component, IBuffHandler
{
    private readonly List<IBuff> buffs = [];
    private ActorBase? caster;

    /// <summary>Raised when a pick has been applied and recorded; not raised for restored cards.</summary>
    public event Action<IBuff>? Picked;

    /// <summary>The cards of the run. In a battle without a run the handler keeps a record of its own.</summary>
    public DungeonBuffData Cards { get; private set; } = new();

    private ActorBase Caster => caster ??= Get<ActorBase>();

    public void Initialize(ActorBase caster)
    {
        this.caster = caster;
        Cards = GameController.Instance?.GetSession()?.BuffSession.Dungeon ?? Cards;
    }

    public IBuff? GetBuff(EBuff buff) => buffs.Find(owned => owned.BuffKey == buff);

    public bool HasBuff(EBuff buff) => GetBuff(buff) != null;

    public void Cast(EBuff buff, bool save)
    {
        if (Apply(buff) is not { } applied || !TryPlay(applied) || !save)
            return;

        Cards.Buff(buff, Cards.StageId);
        Listeners.Call(Picked, applied);
    }

    public void CastOnSave(EBuff buff, bool use)
    {
        if (Apply(buff) is { } applied && use)
            TryPlay(applied);
    }

    public void Cast(IBuff buff)
    {
        buff.Initialize(Caster, DataManager.Base.Buff.Require(buff.BuffKey), stageStart: 1);
        buffs.Add(buff);
        TryPlay(buff);
    }

    public void Restore(DungeonBuffData cards)
    {
        Cards = cards;

        foreach (IBuff buff in buffs.ToArray())
        {
            if (buff.BuffKey.IsCard)
                End(buff);
            else
                TryPlay(buff);
        }

        foreach ((EBuff card, BuffSave record) in cards.BuffEquipped)
        {
            // A damaged save may hold any level.
            int levels = Math.Min(record.Level, DataManager.Base.Buff.Get(card)?.LevelMaxCard ?? 1);

            for (int i = 0; i < levels; i++)
                Cast(card, save: false);
        }
    }

    public void Ticks()
    {
        for (int i = 0; i < buffs.Count; i++)
            buffs[i].OnUpdate(GameTime.Delta);
    }

    public void Remove(EBuff buff)
    {
        IBuff owned = GetBuff(buff) ?? throw new KeyNotFoundException($"{Object.Name} does not have {buff}.");
        Cards.RemoveBuff(buff);
        End(owned);
    }

    /// <summary>These listeners outlast hiding: cards are picked while the hero is hidden.</summary>
    protected override void OnCreated()
    {
        Listen(EventKey.CastBuff, (actor, buff) =>
        {
            if (actor == Caster)
                Cast(buff, save: true);
        });

        Listen(EventKey.CastBuffToMainPlayer, buff =>
        {
            if (GameController.Instance?.GetMainActor() == Caster)
                Cast(buff, save: true);
        });
    }

    private IBuff? Apply(EBuff type)
    {
        if (GetBuff(type) is not { } owned)
            return Create(type);

        owned.BuffData.LevelUp();
        return owned;
    }

    /// <summary>Null, and one line in the log, if the row, the template or a value is missing.</summary>
    private AbstractBuff? Create(EBuff type)
    {
        if (DataManager.Base.Buff.Get(type) is not { } row)
            return Skip(type, "it has no row");

        if (BuffTemplates.Create(type) is not { } buff)
            return Skip(type, "it has no template");

        if (buff.MissingValues(row).ToArray() is [_, ..] missing)
            return Skip(type, $"its row lacks {string.Join(", ", missing)}");

        buff.Initialize(Caster, row, Cards.StageId);
        Object.Add(buff.Object);
        buffs.Add(buff);
        return buff;
    }

    private static AbstractBuff? Skip(EBuff type, string reason)
    {
        Logger.LogWarningOnce($"[Buff] {type} is skipped: {reason}");
        return null;
    }

    /// <summary>A buff that fails in its first play is dropped, so it cannot break the other buffs or a resume.</summary>
    private bool TryPlay(IBuff buff)
    {
        try
        {
            buff.BeforePlay();
            buff.Play();
            buff.BuffData.PlayBuffCount++;
            return true;
        }
        catch (Exception error)
        {
            Logger.LogError($"buff {buff.BuffKey}", error);

            if (buff.BuffData.Level == 0)
                End(buff);

            return false;
        }
    }

    private void End(IBuff buff)
    {
        buffs.Remove(buff);
        buff.Exit();
    }
}
