using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The name of a floor's challenge and the sentence that explains it, in the player's language.</summary>
public static class ChallengeTexts
{
    extension(ChallengeData data)
    {
        /// <summary>Null on a floor without a boss.</summary>
        public BossIntroEntity? Boss => data.Challenge == EChallenge.Boss ? DataManager.Base.BossIntro.Get(data.BossId) : null;

        public string Title => LocalizeText.GetLocalize(
            data.Boss?.Name ?? (data.Challenge == EChallenge.Normal ? "Tower/Title_TowerChallenge_Normal" : "Tower/Title_TowerChallenge_Challenge"));

        public string Description => data.Boss is { } boss
            ? LocalizeText.GetLocalize(boss.Description)
            : LocalizeText.GetLocalize($"Tower/Desc_TowerChallenge_{data.Challenge}", data.ShownNumber);
    }
}
