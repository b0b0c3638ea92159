namespace Game.UI;

/// <summary>Lets a container place its children once, then leaves them alone.</summary>
public sealed class AutoDisableLayoutGroup : Component
{
    protected override void OnEnabled()
    {
        Get<Widget>().PlacesChildren = true;
        Delay(0.01f, () => Get<Widget>().PlacesChildren = false);
    }
}
