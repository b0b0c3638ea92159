namespace Game.UI;

/// <summary>What can be pressed, also without a finger: by tutorials, keys and scripts.</summary>
public interface IButton
{
    /// <summary>Once, before the button is used for the first time.</summary>
    void OnInit();

    void Action();
}
