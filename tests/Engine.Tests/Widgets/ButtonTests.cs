/*
 * Compares a real button with a small model while random touches, keys and state changes are
 * applied to it. For each act the test drives the button through the screen's input or its own
 * properties and updates the expected press, clicks and refusals alongside. A second test covers
 * clicks that hide the button or its surroundings.
 */
using System.Numerics;
using CsCheck;

namespace Engine.Tests.Widgets;

public sealed class ButtonTests
{
    /// <summary>
    /// Well outside the button, which reaches only 50 units from the centre.
    /// </summary>
    private static readonly Vector2 Beside = new(300, 0);

    private enum Act
    {
        Touch,
        SlideOff,
        SlideBack,
        Lift,
        LeaveWindow,
        Hide,
        Show,
        Reopen,
        Lock,
        Enter,
    }

    [Fact]
    public void Only_a_press_that_nothing_interrupts_is_a_click() =>
        Gen.Enum<Act>().Array[1, 30].Sample(acts =>
        {
            using ScreenFixture screen = new();
            // Read by IsEnabled whenever the button asks, so toggling it takes effect without
            // touching the button.
            bool isLocked = false;
            (int clicks, int refusals, int expectedClicks, int expectedRefusals) = (0, 0, 0, 0);
            (bool isDown, bool isPressed) = (false, false);
            Button button = screen.Show(new Button { Size = new Vector2(100), IsDefault = true, IsEnabled = () => !isLocked, Clicked = () => clicks++, Refused = () => refusals++ });

            foreach (Act act in acts)
            {
                switch (act)
                {
                    // There is one pointer, so a touch while it is already down is skipped. A
                    // locked button can still be pressed; only a hidden one cannot.
                    case Act.Touch when !isDown:
                        screen.Touch(InputKind.PointerDown, Vector2.Zero);
                        (isDown, isPressed) = (true, button.IsActive);
                        break;
                    // Leaving the button ends the press for good, which is why SlideBack does not
                    // change isPressed.
                    case Act.SlideOff:
                        screen.Touch(InputKind.PointerMove, Beside);
                        isPressed = false;
                        break;
                    case Act.SlideBack:
                        screen.Touch(InputKind.PointerMove, Vector2.Zero);
                        break;
                    // Without a valid press isPressed is false and no click is expected, even
                    // though the pointer is over the button.
                    case Act.Lift:
                        screen.Touch(InputKind.PointerUp, Vector2.Zero);
                        ExpectClick(isPressed);
                        (isDown, isPressed) = (false, false);
                        break;
                    // Losing all input cancels the press without a click. The frame lets the
                    // button see the release.
                    case Act.LeaveWindow:
                        screen.Host.Input.ReleaseAll();
                        screen.Host.Frame();
                        (isDown, isPressed) = (false, false);
                        break;
                    case Act.Hide or Act.Show:
                        button.SetActive(act == Act.Show);
                        // Hiding clears the press, and showing again cannot bring it back because
                        // false stays false.
                        isPressed &= button.IsActive;
                        break;
                    case Act.Reopen:
                        button.SetActive(false);
                        button.SetActive(true);
                        isPressed = false;
                        break;
                    case Act.Lock:
                        isLocked = !isLocked;
                        break;
                    // Enter reaches the button through IsDefault. It clicks while the button is
                    // active, whether or not a pointer is down, and leaves a pointer's press
                    // alone.
                    case Act.Enter:
                        screen.Host.Input.Press(Key.Enter);
                        screen.Host.Input.Release(Key.Enter);
                        screen.Host.Frame();
                        ExpectClick(button.IsActive);
                        break;
                }

                // Checked after each act, so a failing sample points to the first act that
                // differs.
                Assert.Equal((expectedClicks, expectedRefusals, isPressed), (clicks, refusals, button.IsPressed));
            }

            // The lock counts at the moment of the click, not of the press: touch, lock, lift is a
            // refusal, and touch, lock, lock, lift is a click.
            void ExpectClick(bool isClick)
            {
                if (isClick && isLocked)
                    expectedRefusals++;
                else if (isClick)
                    expectedClicks++;
            }
        }, iter: 1000);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_that_hides_its_button_or_what_is_around_it_is_the_last(bool hidesAll)
    {
        using ScreenFixture screen = new();
        int clicks = 0;
        // With hidesAll false the button hides itself after the first click; otherwise the overlay
        // around it hides.
        Button button = new() { IsShown = () => hidesAll || clicks == 0, Clicked = () => clicks++ };
        screen.Show(new Overlay { IsShown = () => !hidesAll || clicks == 0, Children = [button] });

        button.Click();
        // No frame runs between the two clicks, so the button must notice at once that it is no
        // longer shown.
        button.Click();
        Assert.Equal(1, clicks);
    }
}
