namespace Engine;

/// <summary>Receives mouse wheel events while the pointer is over it or a descendant.</summary>
public interface IWheelListener : IPointerListener
{
    void OnWheel(float steps);
}
