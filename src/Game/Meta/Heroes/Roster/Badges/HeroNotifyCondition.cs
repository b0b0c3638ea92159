using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>A red-dot rule about one hero. Without an argument it asks whether any hero passes.</summary>
public abstract class HeroNotifyCondition : NotifyCondition<EHero>
{
    protected HeroService Heroes => field ??= Host.Current.Get<HeroService>();

    public override bool Validate()
    {
        for (int i = 0; i < EnumCollection.AllHeroes.Count; i++)
        {
            if (Validate(EnumCollection.AllHeroes[i]))
                return true;
        }

        return false;
    }
}
