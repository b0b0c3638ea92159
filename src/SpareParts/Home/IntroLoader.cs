using Game.UI;

namespace Game.Home;

/// <summary>Ends an intro once, whether it has run to its end or the player skips it.</summary>
public sealed class IntroLoader : Widget
{
    private readonly UIBaseButton skipBtn;
    private bool isSkip;

    public IntroLoader()
    {
        Anchor = Anchor.Fill;
        skipBtn = Add(new UIBaseButton { Name = "ButtonSkip", Key = "Common/Skip", Look = ButtonLook.Violet, Anchor = Anchor.BottomRight, Margin = new Edges(0, 0, 40, 40), Clicked = Skip });
    }

    /// <summary>Goes on to whatever follows.</summary>
    public required Action LoadScene { get; init; }

    public void OnEnd() => Skip();

    public void Skip()
    {
        if (isSkip)
            return;

        isSkip = true;
        skipBtn.SetActive(false);
        LoadScene();
    }
}
