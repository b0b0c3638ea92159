namespace Game.Core;

/// <summary>Called when the object enters or leaves the camera's view.</summary>
public interface IOnVisible
{
    void OnVisible(bool isVisible);
}
