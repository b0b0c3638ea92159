namespace Game.Battle;

/// <summary>
/// Steers a row of cards: digits pick, the run keys and the mouse move the focus, Enter or Space picks the focused card.
/// The keys that also steer the hero count only once they have rested, or a player who is still running and jumping would pick
/// a card unseen.
/// </summary>
/// <param name="takesKeys">False while something lies over the cards.</param>
internal sealed class CardKeys(IReadOnlyList<UIBuffItem> cards, Func<bool> takesKeys) : Component
{
    private const double Rest = 0.4;

    private static readonly Key[] SteeringKeys = [Key.Left, Key.A, Key.Right, Key.D, Key.Space];

    /// <summary>The time from which the steering keys count; each press before it postpones it.</summary>
    private double? steersFrom;

    protected override void OnUpdate(float delta)
    {
        if (!takesKeys())
            return;

        int focused = -1;

        for (int i = 0; i < cards.Count; i++)
        {
            if (Input.WasPressed(Key.Digit1 + i))
                cards[i].Click();

            if (Screens.Current.Focused == cards[i])
                focused = i;
        }

        if (HasRested())
            Steer(focused);

        FollowMouse();
    }

    private bool HasRested()
    {
        if (steersFrom is not { } start || (RealTime.Now < start && Array.Exists(SteeringKeys, Input.WasPressed)))
            steersFrom = RealTime.Now + Rest;

        return RealTime.Now >= steersFrom;
    }

    private void Steer(int focused)
    {
        if (Input.WasPressed(Key.Left) || Input.WasPressed(Key.A))
            Focus(Math.Max(focused - 1, 0));
        else if (Input.WasPressed(Key.Right) || Input.WasPressed(Key.D))
            Focus(focused < 0 ? cards.Count - 1 : Math.Min(focused + 1, cards.Count - 1));
        else if (Input.WasPressed(Key.Space) && focused >= 0)
            cards[focused].Click();
    }

    private void FollowMouse()
    {
        IReadOnlyList<InputEvent> events = Host.Current.Input.Events;

        for (int i = 0; i < events.Count; i++)
        {
            for (int card = 0; card < cards.Count; card++)
            {
                if (events[i].Kind == InputKind.PointerMove && cards[card].IsUnder(Screens.Current.FromWindow(events[i].At)))
                    Focus(card);
            }
        }
    }

    private void Focus(int index)
    {
        if (!cards[index].CanPick || Screens.Current.Focused == cards[index])
            return;

        Screens.Current.Focus(cards[index]);
        Sounds.Play("SFX/UI/sfx_tick", 0.5f);
    }
}
