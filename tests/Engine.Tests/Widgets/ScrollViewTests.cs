using System.Numerics;
using CsCheck;

namespace Engine.Tests.Widgets;

public sealed class ScrollViewTests
{
    private const float Height = 400;

    private enum Act
    {
        Touch,
        Slide,
        Lift,
        Wheel,
        Reopen,
        Grow,
        Rest,
    }

    [Fact]
    public void Content_follows_the_finger_and_comes_to_rest_inside_its_range() =>
        Gen.Select(Gen.Enum<Act>(), Gen.Int[-150, 150]).Array[1, 10].Sample(acts =>
        {
            using ScreenFixture screen = new();
            Widget content = new() { Size = new Vector2(200, 1500) };
            ScrollView view = screen.Show(new ScrollView { Size = new Vector2(200, Height), Content = content });
            Vector2? finger = null;
            Vector2 start = default;
            (bool isOurs, bool isDragged) = (false, false);

            foreach ((Act act, int number) in acts)
            {
                float before = view.Offset.Y;
                switch (act)
                {
                    case Act.Touch when finger == null:
                        finger = start = new Vector2(0, number);
                        (isOurs, isDragged) = (true, false);
                        screen.Touch(InputKind.PointerDown, start);
                        break;
                    case Act.Slide when finger is { } from:
                        finger = new Vector2(0, number);
                        screen.Touch(InputKind.PointerMove, finger.Value);

                        // Beyond its range, content gives way to a finger only partly, and springs back without one.
                        bool isInRange = before >= 0 && before <= view.Range.Y;
                        if (isDragged && isInRange)
                            Assert.Equal(before + number - from.Y, view.Offset.Y, 0.01f);
                        isDragged |= isOurs && MathF.Abs(number - start.Y) > Press.DragThreshold;
                        if (!isOurs && isInRange)
                            Assert.Equal(before, view.Offset.Y, 0.01f);
                        break;
                    case Act.Lift when finger is { } last:
                        screen.Touch(InputKind.PointerUp, last);
                        finger = null;
                        break;
                    case Act.Wheel when finger == null:
                        ((IWheelListener)view).OnWheel(number / 50f);
                        Assert.InRange(view.Offset.Y, 0, view.Range.Y);
                        break;
                    case Act.Reopen:
                        Settle();
                        view.SetActive(false);
                        view.SetActive(true);
                        (isOurs, isDragged) = (false, false);
                        break;
                    case Act.Grow:
                        content.Height = 600 + 10 * Math.Abs(number);
                        break;
                    case Act.Rest when finger == null:
                        Settle();
                        break;
                }
            }

            void Settle()
            {
                if (finger != null)
                    return;

                screen.Host.Run(4);
                Assert.False(view.IsMoving);
                Assert.InRange(view.Offset.Y, 0, view.Range.Y);
            }
        }, iter: 500);
}
