namespace Game.Battle;

/// <summary>Switches objects on or off. A cast that is cut short switches them back.</summary>
public sealed class SetActiveObjectTask(bool active, params IReadOnlyList<SceneObject> objects) : InstantSkillTask
{
    protected override void Apply()
    {
        foreach (SceneObject one in objects.Where(one => one.IsActive != active))
        {
            one.SetActive(active);

            // Switching off the chain's own object is the step's purpose, and has stopped the chain.
            if (IsRunning)
                IfCutShort(() => one.SetActive(!active));
        }
    }
}
