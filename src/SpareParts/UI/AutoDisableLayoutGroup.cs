namespace Game.UI;

/// <summary>Lays out its container's children once, then never again.</summary>
public sealed class AutoDisableLayoutGroup : Component
{
    protected override void OnEnabled()
    {
        Widget group = Get<Widget>();
        group.PlacesChildren = true;
        Delay(0.01f, () =>
        {
            // A group that has not been drawn yet has no layout.
            group.EnsureLayout();
            group.PlacesChildren = false;
        });
    }
}
