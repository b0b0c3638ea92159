/*
 * Registers one template per gun id, whose view is built only when the template's function is
 * called. View nests the objects as Weapon expects them: the barrel is a child of the root, and
 * the muzzle is the barrel's first child.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The views of floating guns, such as "GunView/Kunai".</summary>
public static class GunViews
{
    /// <summary>Relative to the gun in a hero's hands, so that several fit above him.</summary>
    private const float Size = 0.55f;

    public static void Register(Templates templates)
    {
        foreach (string gun in Guns.Ids)
            templates.Add($"GunView/{gun}", () => View(gun));
    }

    private static SceneObject View(string gun)
    {
        Sprite picture = Guns.Get(gun).GetGunTexture();
        // The muzzle's distance from the pivot, in the barrel's unscaled units, since the barrel's
        // scale applies to its children too. A picture without a "muzzle" point gives zero, which
        // puts the muzzle at the pivot.
        Vector2 muzzle = (picture.Points.GetValueOrDefault("muzzle", picture.Pivot) - picture.Pivot) * Renderer.ART_UNIT;
        return new SceneObject
        {
            Components = [gun == "RailGun" ? new RailGunWeaponVisual() : new Weapon()],
            Children =
            [
                new SceneObject("Barrel")
                {
                    LocalScale = new Vector2(Size),
                    Components = [new SpriteGraphic { Sprite = picture, DrawLayer = DrawLayers.Hero, Order = 1 }],
                    Children = [new SceneObject("Muzzle") { LocalPosition = muzzle with { Y = -muzzle.Y } }],
                },
            ],
        };
    }
}
