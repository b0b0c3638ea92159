namespace Engine;

public sealed partial class Host
{
    /// <summary>The tweens of this host. They are updated from their first use on.</summary>
    internal TweenPlayer Tweens
    {
        get
        {
            if (field == null)
            {
                field = new TweenPlayer(this);
                Add(FramePhase.Tween, "tweens", field.Tick);
            }

            return field;
        }
    }
}
