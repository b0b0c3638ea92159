using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The trial card of a gun.</summary>
public sealed class UIGunTrialElement : UITrialCard
{
    private readonly TrialService trials;
    private readonly Image gunImg;
    private readonly WidgetEffect hover;
    private string nameKey = "";
    private string descriptionKey = "";

    public UIGunTrialElement(TrialService trials, bool isOwner) : base(isOwner, TrialService.GunAdPlace, width: 500)
    {
        this.trials = trials;
        gunImg = Stage.Add(new Image { Size = new Vector2(300), IsMirrored = !isOwner });
        hover = gunImg.AddEffect();
    }

    public EquipmentEntity? Gun { get; private set; }

    public override bool IsAdRequire => !IsOwner && Gun != null && trials.IsAdRequired(Gun);

    protected override string Title => Gun == null ? "" : LocalizeText.GetLocalize(nameKey);

    protected override string Description => Gun == null ? "" : LocalizeText.GetLocalize(descriptionKey);

    public void Init(EquipmentEntity gun)
    {
        (Gun, nameKey, descriptionKey) = (gun, $"Equipment_Name/{gun.Id}", $"Equipment_Description/{gun.Id}");
        gunImg.Show(ResourcesLoader.GetSprite(AtlasName.Equipment, gun.Id));
    }

    protected override void OnUpdate(float delta)
    {
        float wave = (float)Math.Sin(RealTime.Now * 2.2 + (IsOwner ? 0 : 2));
        (hover.Shift, hover.Rotation) = (new Vector2(0, 10 * wave), IsOwner ? 0 : 4 * wave);
    }
}
