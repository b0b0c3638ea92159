/*
 * Offers the heroes of the hero table and lends the chosen one: the saves are written first, then
 * the live player data switches and a broadcast announces the hero.
 */
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Lends any hero for the next run.</summary>
public sealed class UICheatSetTryHero : Panel
{
    public UICheatSetTryHero(HeroTable heroes, DatasaveManager saves, PlayerContext player)
    {
        UICheatChoice<EHero> hero = new(heroes.Rows.Select(static row => row.TypeHero));
        Content = CheatKit.Window("Set Try Hero", CheatKit.Line("Hero", hero), new UIButtonCheat("Lend", Lend) { IsDefault = true });

        void Lend()
        {
            saves.TryHero.SetTried(hero.Value);
            saves.TryHero.SetLentForNextRun(true);
            saves.User.SetTryHero(hero.Value);
            // Follows the save writes, so that the switch finds the newly chosen hero.
            player.PlayerData.SwitchToSavedHero();
            Messenger.Broadcast(EventKey.UpdateHeroItemUI, hero.Value);
            Close();
        }
    }
}
