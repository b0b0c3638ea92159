using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Sends a leap to the next of some fixed places on the floor of a boss room, and marks where the body will land.</summary>
/// <param name="posts">Values of x, visited in turn.</param>
public sealed class MarkPostTask(ActorJumpToTargetTask leap, float radius, params float[] posts) : InstantSkillTask
{
    private int visits;

    protected override void Apply()
    {
        Vector2 post = new(posts[visits++ % posts.Length], 0);
        leap.SetPos(post);

        Ref<LandingMark> mark = LandingMark.Show(post, radius, leap.DurationJump.For(Caster)).Ref();
        IfCutShort(() => mark.Value?.Object.SetActive(false));
    }
}
