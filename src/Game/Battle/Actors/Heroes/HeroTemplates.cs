/*
 * Registers recipes for heroes, their shadows and their models under text addresses. Register
 * stores only functions; each builds a fresh tree of objects and components when it is called.
 * Hero and Shadow share the small helpers at the end, so both have the same body, aim and targets,
 * but only the hero takes input and damage. The parts refer to each other by object, so one
 * instance is created first and then passed to all that need it.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The heroes as they enter a battle, such as "Player/Player0", and their models, such as "SkinGame/NormalHero".</summary>
public static class HeroTemplates
{
    /// <summary>Narrower than the figure, so that the hero fits through every gap that looks wide enough.</summary>
    private static readonly Vector2 BodySize = new(0.7f, 1.75f);

    /// <summary>
    /// Lies inside the body box: with its offset of 0.85 it reaches from 0.15 to 1.55 above the
    /// feet, while the body reaches from 0 to 1.75.
    /// </summary>
    private static readonly Vector2 HitBoxSize = new(0.62f, 1.4f);

    /// <summary>
    /// One instance for all heroes, so a change to it at run time would be heard from every one of
    /// them.
    /// </summary>
    private static readonly CharacterSoundData Sounds = new()
    {
        JumpSFXs = ["Hero/Jump"],
        LandSFXs = ["Hero/Land"],
        HurtSFXs = ["Hero/Hurt"],
        DieSFXs = ["Hero/Die"],
    };

    /// <summary>
    /// The number of the enum value is part of the address: value 0 gives "Player/Player0".
    /// Renumbering EHero therefore changes which hero an address leads to.
    /// </summary>
    public static string AddressOf(EHero hero) => $"Player/Player{(int)hero}";

    public static string ShadowAddressOf(EHero hero) => $"Shadow/Player{(int)hero}";

    /// <summary>
    /// Reads the skin table at once, so DataManager.Base must be loaded before this call.
    /// </summary>
    public static void Register(Templates templates)
    {
        foreach (EHero hero in EnumCollection.AllHeroes)
        {
            templates.Add($"SkinGame/{hero}", () => Model(hero.ToString()));
            templates.Add(AddressOf(hero), () => Hero(hero));
            templates.Add(ShadowAddressOf(hero), () => Shadow(hero));
        }

        // The address comes from the skin's id but the figure from its FigureName, so the two may
        // differ.
        foreach (HeroSkinEntity skin in DataManager.Base.HeroSkin.Rows)
            templates.Add($"SkinGame/{skin.SkinId}", () => Model(skin.FigureName));
    }

    /// <summary>
    /// Builds the visible figure with the points for looking and aiming. Templates use it under
    /// "SkinGame/", and Shadow calls it directly.
    /// </summary>
    private static SceneObject Model(string figureName)
    {
        Figure figure = Figures.Create(figureName);
        figure.DrawLayer = DrawLayers.Hero;
        SceneObject look = new("Look") { LocalPosition = new Vector2(0, 0.95f) };
        SceneObject aim = new("Aim") { LocalPosition = new Vector2(0.8f, 0.95f) };

        // The look and aim objects appear twice on purpose: the animation handler moves by
        // reference the same objects that hang below the model.
        return new SceneObject("Model")
        {
            Components = [figure, new StepDust(), new Footsteps(), new AnimationHandlerLinkedTransform { LookTransform = look, AimTransform = aim }],
            Children = [look, aim],
        };
    }

    /// <summary>
    /// Builds the playable hero. No model is among its children, unlike in Shadow; models have
    /// addresses of their own.
    /// </summary>
    private static SceneObject Hero(EHero hero)
    {
        // This one object is the controller's middle and a child of the hero, and its position
        // also places the collector and the weapons. A second call of Middle would give the
        // controller a point outside the hero's tree.
        SceneObject middle = Middle();
        SceneObject head = new("HealthBarPlace") { LocalPosition = new Vector2(0, 2.3f) };
        SceneObject muzzle = Muzzle();
        // Both feedbacks are handed to the controller and also listed as components, so what it
        // plays belongs to this hero's object.
        Feedback hurt = new() { Steps = [new FxCustomHapticPreset(0.12f, 0.2f), new FxAudioPlayer("Hit/Hero")] };
        Feedback death = new() { Steps = [new FxCustomHapticPreset(0.4f, 0.6f)] };

        return new SceneObject(hero.ToString())
        {
            Layer = LayerId.Character,
            Tag = GameUtility.PLAYER_TAG,
            Components =
            [
                new PlayerController
                {
                    Hero = hero,
                    SoundData = Sounds,
                    MidTransform = middle,
                    HealthBarPlace = head,
                    GetHitFeedBack = hurt,
                    DeadFeedback = death,
                },
                hurt,
                death,
                new Body { GravityFactor = 4.5f, Drag = 2 },
                BodyBox(),
                new Tagger(ETag.Player),
                new DamageHandler { GetHitSpacing = new ValueConfigSearch("[Player]GetHitSpacing", 0.8f) },
                new StatusEngine(),
                new PassiveEngine(),
                new BuffHandler(),
                new CardFanfare(),
                Behaviours(),
                new PlayerMoveHandler { Drag = 2 },
                Attack(),
                Eyes(),
                new PlayerAnimationHandler(),
                new BodyFeel(),
                new SafeBlink(),
                new CharacterInputListener(),
                new ObjectSoundHandler { PlayOnAwake = false },
                new GroundShadow { Width = 1.1f },
            ],
            Children =
            [
                middle,
                head,
                muzzle,
                Collector.Create(middle.LocalPosition),
                Weapons(middle, muzzle),
                new SceneObject("Hitbox")
                {
                    Layer = LayerId.HeroHitBox,
                    Components = [new BoxCollider(HitBoxSize.X, HitBoxSize.Y) { Offset = new Vector2(0, 0.85f), IsTrigger = true }, new HitBox()],
                },
            ],
        };
    }

    /// <summary>Always in the hero's own outfit, whatever skin the player wears.</summary>
    private static SceneObject Shadow(EHero hero)
    {
        // Leaves out the damage handler, hit box and input, as nothing may hit or steer a shadow.
        // It keeps the BuffHandler, through which HeroShadow casts the hero's passive during
        // set-up.
        SceneObject middle = Middle();
        SceneObject muzzle = Muzzle();

        return new SceneObject($"{hero}Shadow")
        {
            Layer = LayerId.Character,
            Components =
            [
                new HeroShadow(hero) { MidTransform = middle },
                new Body { GravityFactor = 4.5f, Drag = 2 },
                BodyBox(),
                new Tagger(ETag.Shadow),
                new PassiveEngine(),
                new BuffHandler(),
                Behaviours(),
                Attack(),
                Eyes(),
                new ShadowAnimationHandler(),
                new ObjectSoundHandler { PlayOnAwake = false },
            ],
            Children = [middle, muzzle, Weapons(middle, muzzle), Model(hero.ToString())],
        };
    }

    private static SceneObject Middle() => new("Mid") { LocalPosition = new Vector2(0, 0.95f) };

    /// <summary>
    /// Hangs below the hero rather than below the weapons, so its position counts from the feet.
    /// </summary>
    private static SceneObject Muzzle() => new("Muzzle") { LocalPosition = new Vector2(1.1f, 0.75f), Components = [new FigurePoint("muzzle")] };

    private static SceneObject Weapons(SceneObject middle, SceneObject muzzle) =>
        new("Weapons") { LocalPosition = middle.LocalPosition, Components = [new WeaponHandler { DefaultAttackPoints = [muzzle] }] };

    /// <summary>
    /// An offset of half the height, 0.875, puts the lower edge at 0, so the object's position is
    /// the point between the feet.
    /// </summary>
    private static BoxCollider BodyBox() => new(BodySize.X, BodySize.Y) { Offset = new Vector2(0, BodySize.Y / 2) };

    private static ActorBehaviourHandler Behaviours() => new(new AttackTargetWhenInRange(), new LookAtClosestTarget(), new PointGunAtTarget());

    /// <summary>
    /// Foes | Object is 2 + 16 + 32 + 64 + 4 = 118. An enemy passes the test, as 2 &amp; 118 is 2,
    /// and a player does not, as 1 &amp; 118 is 0. Keep mask and type equal to those in Eyes, or
    /// the hero would aim at things that the attack does not count as targets.
    /// </summary>
    private static AttackHandler Attack() => new() { TargetMask = Layers.EnemyHitBox, TargetType = ECharacterType.Foes | ECharacterType.Object };

    private static DetectTargetHandler Eyes() => new()
    {
        DirectTargetMainActor = false,
        OnlyInSight = true,
        TargetMask = Layers.EnemyHitBox,
        TargetType = ECharacterType.Foes | ECharacterType.Object,
    };
}
