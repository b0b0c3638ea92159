namespace Game.Core;

/// <summary>An object that lives as long as the game. <see cref="Architecture"/> calls its methods.</summary>
public interface IService
{
    /// <summary>Called once, when all services are registered and the game is ready.</summary>
    void OnStart();

    /// <summary>Called once at registration. Only services registered before are available.</summary>
    void OnInit();

    void OnDispose();

    /// <summary>Called every frame after the start.</summary>
    void OnUpdate();

    /// <summary>Called with true when the game is hidden or loses focus, and with false when it returns.</summary>
    void OnApplicationPause(bool pause);
}
