/*
 * Drops a chest and opens it without input. Drop activates it, OnEnabled starts FallAndOpen, and
 * that calls Trigger after the landing and a short rest. Trigger plays the opening feedback, which
 * ends in ShowUI and its broadcast; the BossChestHidden event then switches the chest off.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The chest of a defeated boss. It falls to the ground and opens by itself, because the controls are blocked meanwhile.</summary>
public sealed class BossChest : Component
{
    public const string Silver = "SilverBossChest";
    public const string Golden = "GoldenBossChest";

    private const float Size = 1.3f;
    private const float FallSeconds = 0.6f;
    private const float RestSeconds = 0.35f;
    private const float LongestFall = 30;

    private bool isTriggered;

    public required EChest Type { get; init; }

    /// <summary>True from the end of the opening on.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Ends with <see cref="ShowUI"/>.</summary>
    private Feedback OpenFb => Get<Feedback>();

    public static BossChest Drop(EChest type, Vector2 position)
    {
        BossChest chest = GameObjectSpawner.Get<BossChest>(type == EChest.Silver ? Silver : Golden);
        // The position must be set before the activation, because the fall starts from it.
        chest.Object.Teleport(position);
        chest.Object.SetActive(true);
        return chest;
    }

    public void Trigger()
    {
        // Keeps the opening from playing twice if the chest is triggered before FallAndOpen gets
        // there.
        if (isTriggered)
            return;

        isTriggered = true;
        OpenFb.Play();
    }

    public void ShowUI()
    {
        IsOpen = true;
        Messenger.Broadcast(EventKey.BossChestTrigger, Type);
    }

    public void Hide()
    {
        GameObjectSpawner.Get<EffectAbstract>(GameObjectSpawner.DisableEffect).Active(Position + new Vector2(0, 0.5f));
        Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        // Lets a chest that is activated again open once more.
        isTriggered = IsOpen = false;
        Logger.Log($"CHEST SPAWN {Object.Name}");
        Listen(EventKey.BossChestHidden, Hide);
        Run(FallAndOpen());
    }

    private async Task FallAndOpen()
    {
        // Looks for ground up to 30 units below; if there is none, the chest lands where it was
        // dropped.
        Vector2 ground = Physics.Ray(Position, -Vector2.UnitY * LongestFall)?.Point ?? Position;
        // Reaches full size after 0.3 seconds, halfway through the fall.
        Object.ScaleTo(Size, FallSeconds / 2).From(0.2f);
        await Until(Object.JumpTo(ground, height: 1.6f, FallSeconds));

        GameObjectSpawner.Get<EffectAbstract>("VFX_SmokeJumpTouchGround").Active(ground);
        Sounds.Play("Hero/Land");
        await Wait(RestSeconds);
        Trigger();
    }
}
