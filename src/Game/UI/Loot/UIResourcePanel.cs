using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Shows how much of a currency the player has. It counts up smoothly, and waits for flying icons to arrive. A tap explains it.</summary>
public sealed class UIResourcePanel : UIPill
{
    private const float Speed = 9;

    private readonly EResource resource;
    private double shown;
    private int holds;

    public UIResourcePanel(EResource resource)
    {
        this.resource = resource;
        Sprite? picture = ResourcesLoader.GetSprite(AtlasName.Resources, resource);
        Icon = () => picture?.Name;
        if (resource == EResource.Steel && DataManager.Features.SteelCapacity is { } capacity)
        {
            Width = 300;
            Text = () => $"{Math.Round(shown).AsScore()} / {capacity().AsScore()}";
        }
        else
        {
            Text = () => $"{Math.Round(shown).AsScore()}";
        }

        shown = Owned;
        Add(new UICurrencyTooltip { Type = resource });
    }

    private double Owned => DataManager.Save.Resources.GetResource(resource);

    /// <summary>Freezes the displayed number until the result is disposed.</summary>
    public IDisposable Hold()
    {
        holds++;
        return new Holder(this);
    }

    /// <summary>Lets icons fly to the counter. It counts up from the first arrival on.</summary>
    public async Task Receive(Vector2 from, int count = 5)
    {
        Sprite? picture = ResourcesLoader.GetSprite(AtlasName.Resources, resource);
        using (Hold())
            await Fly(0);

        List<Task> others = [];
        for (int i = 1; i < count; i++)
            others.Add(Fly(i * 0.04f));
        await Task.WhenAll(others);

        Task Fly(float delay)
        {
            Vector2 spread = new(Dice.Range(-60f, 60f), Dice.Range(-40f, 40f));
            return UIHelper.FloatIcon(picture, from + spread, IconPlace, isMoveSimple: true, delay: delay);
        }
    }

    protected override void OnUpdate(float delta)
    {
        double owned = Owned;
        // Payments are shown at once, gains gradually.
        if (owned < shown)
            shown = owned;
        else if (holds == 0)
            shown = owned - shown < 0.5 ? owned : shown + (owned - shown) * (1 - Math.Exp(-Speed * delta));
    }

    private sealed class Holder(UIResourcePanel pill) : IDisposable
    {
        private bool isDisposed;

        public void Dispose()
        {
            if (isDisposed)
                return;

            isDisposed = true;
            pill.holds--;
        }
    }
}
