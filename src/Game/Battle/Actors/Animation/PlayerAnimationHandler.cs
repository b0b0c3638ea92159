/*
 * Picks the hero's clips from movement, facing and automatic fire. SetUp loads the model, connects
 * the base class to it and dresses it for the current weapon. SetIdle and SetRun choose a clip
 * once; after that OnFixedUpdate refreshes isFighting and swaps a looping idle or run clip when
 * the choice no longer fits. Shots, hits and blinks play on separate tracks, so they do not
 * interrupt the body.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Chooses the hero's animations: the gun is raised in a fight and lowered otherwise.</summary>
public class PlayerAnimationHandler : AnimationHandler
{
    private const float FirstBlink = 2;

    private static readonly (float From, float To) BlinkPause = (0.5f, 5);

    private bool isFighting;

    protected virtual bool Blinks => true;

    private string Idle => isFighting ? "idle/fight" : "idle/normal";

    /// <summary>The hero keeps facing the target, so there is a clip for running backwards.</summary>
    private string Running => IsBackingOff ? "run/back" : isFighting ? "run/fight" : "run/normal";

    /// <summary>
    /// Signs that differ give a negative product: moving at -1 while facing 1 is backing off, and
    /// standing still gives 0, which is not.
    /// </summary>
    private bool IsBackingOff => Character is { MoveHandler: { } move } character && move.CurrentMove.X * character.GetFacingDirection() < 0;

    public override void SetUp(Character character)
    {
        // Loads only once; a later set-up keeps the model instead of adding a second one.
        Anim ??= LoadModel(character);
        Anim?.Tint = Color.White;
        base.SetUp(character);

        if (character.WeaponHandler is { } weapons)
        {
            // Removing first keeps a single subscription however often the actor is set up. The
            // direct call below covers a weapon that was equipped before.
            weapons.OnWeaponChanged -= WearWeapon;
            weapons.OnWeaponChanged += WearWeapon;
            WearWeapon(weapons, weapons.CurrentWeapon);
        }
    }

    public override void SetIdle() => SetAnimation(Idle, isLoop: true);

    public override void SetRun() => SetAnimation(Running, isLoop: true);

    public override void SetJump(int jumpIndex)
    {
        if (jumpIndex == 0)
        {
            SetAnimation("jump/up", isLoop: true);
            return;
        }

        // A mix of 0 on both clips switches without blending, into the somersault and out of it.
        SetAnimation("jump/double")?.Mix = 0;
        AddAnimation(BODY, "jump/up", isLoop: true)?.Mix = 0;
    }

    public override void SetJumpDown()
    {
        // A somersault is not broken off half-way.
        if (Anim?.Current(BODY) is { Name: "jump/double", IsDone: false } flip)
        {
            // Playing the flip again from where it was, say 0.2 seconds in, looks unbroken but
            // lets "jump/down" follow it instead of the "jump/up" queued by SetJump.
            ClipEntry rest = Anim.Play(BODY, flip.Name);
            (rest.Time, rest.Mix) = (flip.Time, 0);
            AddAnimation(BODY, "jump/down", isLoop: true);
            return;
        }

        SetAnimation("jump/down", isLoop: true);
    }

    public override void SetLand() => SetRun();

    public override void SetLandIdle()
    {
        ClearTracks();
        SetAnimation("jump/grounding");
        AddAnimation(BODY, Idle, isLoop: true);
    }

    public override void SetClimb()
    {
        ClearTracks();
        SetAnimation("climb/start", isLoop: true);
    }

    public override void SetDead()
    {
        // Zero clears the aim angle, so the arms follow the death clip.
        Aim(default);
        ClearTracks();
        Death = SetAnimation("die/1");
    }

    public override void SetGetHit()
    {
        Anim?.Flash();
        SetAnimation(HIT, "get_hit/1");
    }

    public override void SetShoot() => SetAnimation(ATTACK, "attack/normal");

    public override void SetWin() => SetAnimation("win", isLoop: true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Blinks)
            Run(Blink());
    }

    /// <summary>Changes between the run clips at the same point of the stride.</summary>
    protected override void OnFixedUpdate(float step)
    {
        isFighting = Character?.AttackHandler?.CanTrigger == true;
        // One-shot clips such as the landing are left to finish.
        if (Anim?.Current(BODY) is not { Loops: true } entry)
            return;

        // Other loops, such as "jump/up", map to their own name and so are left alone.
        string desired = entry.Name.StartsWith("run/", StringComparison.Ordinal) ? Running : entry.Name.StartsWith("idle/", StringComparison.Ordinal) ? Idle : entry.Name;
        if (desired == entry.Name)
            return;

        // Read before the switch: "run/normal" at 0.3 seconds goes on as "run/fight" at 0.3.
        float time = entry.Time;
        SetAnimation(desired, isLoop: true)?.Time = time;
    }

    private async Task Blink()
    {
        // Waits 2 seconds first, then a random pause before each blink. The loop goes on while the
        // hero is dead, so blinking resumes after a revival.
        for (float pause = FirstBlink; ; pause = Dice.Range(BlinkPause.From, BlinkPause.To))
        {
            await Wait(pause);
            if (Character is { IsDead: false })
                SetAnimation(BLINK, "blink");
        }
    }

    /// <summary>Loads the hero's model with the equipped skin.</summary>
    private static Figure? LoadModel(Character character)
    {
        if (character is not PlayerController player)
            return character.Object.FindBelow<Figure>(withInactive: true);

        Templates templates = Host.Current.Templates;
        // Any missing link in this chain gives -1, which selects the hero's default model below,
        // as does a skin without a template.
        int skin = Host.Current.Find<DatasaveManager>()?.User.GetHero(player.Hero)?.GetSkinCurrent()?.SkinId ?? -1;
        string address = $"SkinGame/{skin}";
        if (skin == -1 || !templates.Has(address))
            address = $"SkinGame/{player.Hero}";

        SceneObject model = character.Object.Add(templates.Create(address));
        // Hands the character to parts of the model, such as the one that sets its aim and look
        // points.
        foreach (IActorChainResponsibility part in model.FindAllBelow<IActorChainResponsibility>(withInactive: true))
            part.Setup(character);
        return model.FindBelow<Figure>(withInactive: true);
    }

    private void WearWeapon(WeaponHandler weapons, WeaponBase? weapon)
    {
        // A weapon without a skin leaves the figure in the one it wears.
        if (weapon is { Skin: not "" })
            Anim?.Wear(weapon.Skin);
    }
}
