using Game.Data;

namespace Game.Battle;

/// <summary>Gives the picture on its object the look of the current dungeon or dungeon event.</summary>
public sealed class ObjectRendererPack : Component
{
    /// <summary>Sprite names by dungeon or event type. Higher numbers use the last one. Modes without a pack keep the sprite.</summary>
    public required IReadOnlyDictionary<GameMode, string[]> SpritePacks { get; init; }

    protected override void OnEnabled()
    {
        GameController.OnStageReady += OnStageReady;
        Undo(() => GameController.OnStageReady -= OnStageReady);
    }

    private void OnStageReady(GameMode mode, int dungeon, int stage, EDungeonEvent eventType)
    {
        if (SpritePacks.GetValueOrDefault(mode) is [_, ..] pack)
            Find<SpriteGraphic>()?.Sprite = Sprites.Get(pack[Math.Clamp(eventType == EDungeonEvent.None ? dungeon : (int)eventType, 0, pack.Length - 1)]);
    }
}
