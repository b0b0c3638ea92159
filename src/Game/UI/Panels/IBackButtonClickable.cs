namespace Game.UI;

/// <summary>Something that can take the player's wish to go back.</summary>
public interface IBackButtonClickable
{
    /// <summary>False leaves the wish to be heard again.</summary>
    bool BackClick();
}
