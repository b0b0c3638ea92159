using Game.Core;

namespace Game.Battle;

/// <summary>Commodore Waddle: a penguin that circles harmlessly with its beak towards the hero, and is a bullet from its release on.</summary>
public sealed class Enemy6001Skill1Object(Figure figure) : BulletSimpleDamageObject
{
    private const float FlightSeconds = 6;

    /// <summary>Only contacts that begin after this time end its flight, so that it gets out of a wall in which it has circled.</summary>
    private const float SetOutSeconds = 0.05f;

    public IGetPositionByAngle? Path { get; set; }

    /// <summary>Degrees on its path.</summary>
    public float CurrentAngle { get; set; }

    private Collider Collider => field ??= Get<Collider>();

    /// <summary>Only shows it: it neither flies nor hurts yet, and passes through walls and the hero.</summary>
    public override void Play()
    {
        Collider.IsOn = false;
        Object.SetActive(true);
        Hit.SetCooldown(false);
        Get<AutoDestroyObject>().SetDuration(float.PositiveInfinity);
        figure.Play(0, "idle", loops: true);
    }

    public void Circle(float degrees, ActorBase? hero)
    {
        CurrentAngle += degrees;
        Position = Path!.GetPosition(CurrentAngle);
        if (hero != null)
            Movement.SetDirection(hero.GetMidPos() - Position);
    }

    /// <summary>Without a hero to fly at, the penguin disappears.</summary>
    public void Release(ActorBase? hero)
    {
        if (hero == null)
        {
            Object.SetActive(false);
            return;
        }

        Movement.SetDirection(hero.GetMidPos() - Position);
        Get<AutoDestroyObject>().SetDuration(FlightSeconds);
        figure.Play(0, "attack", loops: true);
        Caster?.PlaySound("Waddle/Dart");
        Collider.IsOn = true;
        Hit.SetTimeWaitForBegin(SetOutSeconds);
        base.Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Collider.IsOn = true;
    }
}
