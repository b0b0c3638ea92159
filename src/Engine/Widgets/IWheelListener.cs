namespace Engine;

/// <summary>Hears the mouse wheel when the pointer is over it or something in it.</summary>
public interface IWheelListener : IPointerListener
{
    void OnWheel(float steps);
}
