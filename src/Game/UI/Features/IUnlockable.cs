using Game.Core;

namespace Game.UI;

public interface IValidate
{
    bool Validate();
}

/// <summary>The unlock condition of a feature.</summary>
public interface IUnlockable : IValidate
{
    /// <summary>What the player has to reach, in two words for the locked button; empty if the button is hidden.</summary>
    string Goal => "";

    /// <summary>The same as a sentence.</summary>
    string Hint => LocalizeText.GetLocalize(LocalizeKey.NoticeKey._Notice_FeatureLocked);
}
