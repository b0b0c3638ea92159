using Game.Core;

namespace Game.Meta;

/// <summary>A block as the screen shows it. It lags behind its record until a dig has been played back.</summary>
public sealed class UIQuagmire_Cell
{
    public UIQuagmire_Cell(QuagmireCellSave save, QuagmireEntity entity)
    {
        (Save, Entity, Pos, Hp) = (save, entity, save.Pos, save.Hp);
        Type = entity.Type == EQuagmire.Stone ? EQuagmire.Stone : EQuagmire.Normal;
        Layer = new MineLayer(entity.Band);

        // The serial picks the variant, so that a block looks the same at every visit.
        Picture = Layer.Block(Type, (int)((uint)save.Serial * 2654435761 >> 16) % MineLayer.Variants);
        Masks = Layer.Masks(Type);
        Find = entity.Reward == null ? null : ResourcesLoader.GetSprite(AtlasName.Quagmire, entity.Icon);
    }

    public QuagmireCellSave Save { get; }

    public QuagmireEntity Entity { get; }

    public EQuagmire Type { get; }

    public MineLayer Layer { get; }

    public Sprite Picture { get; }

    public (Sprite Right, Sprite Down, Sprite Corner) Masks { get; }

    public Sprite? Find { get; }

    public GridCell Pos { get; set; }

    public int Hp { get; set; }

    /// <summary>Where it melts into blocks of its kind. The other sides are drawn by the neighbours.</summary>
    public (bool Right, bool Down, bool Corner) Joins { get; set; }

    /// <summary>Whether the pick can reach it.</summary>
    public bool Interactable { get; set; }

    /// <summary>How much of its shadow is shown, from 0 to 1.</summary>
    public float Shadow { get; set; } = 1;

    public bool IsCracked => Type == EQuagmire.Stone && Hp < Entity.Hp;
}
