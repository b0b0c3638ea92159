namespace Game.Battle;

/// <summary>The attack animation has two parts: aiming once, then shooting in a loop until the skill clears the track.</summary>
public class Enemy5AnimationHandler : EnemyAnimationHandler
{
    public Enemy5AnimationHandler() => AttackAnim = "attack/combo_1_2";

    public override void SetShoot()
    {
        Anim?.Play(ATTACK, "attack/combo_1_1");
        AddAnimation(ATTACK, AttackAnim, isLoop: true);
    }
}

/// <summary>The same animations under a class of its own.</summary>
public sealed class Enemy6AnimationHandler : Enemy5AnimationHandler;

/// <summary>An enemy without an attack animation.</summary>
public sealed class Enemy11AnimationHandler : EnemyAnimationHandler
{
    public Enemy11AnimationHandler() => AttackAnim = "";
}
