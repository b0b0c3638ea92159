namespace Engine;

public sealed partial class Host
{
    /// <summary>The physics world of this host. It takes part in fixed steps from its first use on.</summary>
    internal PhysicsWorld Physics
    {
        get
        {
            if (field == null)
            {
                field = new PhysicsWorld();
                Add(FramePhase.Move, "physics", field.Step);
            }

            return field;
        }
    }
}
