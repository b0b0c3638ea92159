namespace Game.UI;

/// <summary>Lays out its container's children once, then never again.</summary>
public sealed class AutoDisableLayoutGroup : Component
{
    protected override void OnEnabled()
    {
        Get<Widget>().PlacesChildren = true;
        Delay(0.01f, () => Get<Widget>().PlacesChildren = false);
    }
}
