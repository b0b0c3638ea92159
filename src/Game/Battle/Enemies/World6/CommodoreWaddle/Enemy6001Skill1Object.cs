using Game.Core;

namespace Game.Battle;

/// <summary>Commodore Waddle: a penguin that circles harmlessly with its beak towards the hero, and is a bullet from its release on.</summary>
public sealed class Enemy6001Skill1Object(Figure figure) : BulletSimpleDamageObject
{
    private const float FlightSeconds = 6;

    public IGetPositionByAngle? Path { get; set; }

    /// <summary>Degrees on its path.</summary>
    public float CurrentAngle { get; set; }

    /// <summary>Only shows it: it neither flies nor hurts yet.</summary>
    public override void Play()
    {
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
        base.Play();
    }
}
