namespace Game.Core;

/// <summary>An object that lives as long as the game and gets its life-cycle calls from <see cref="Architecture"/>.</summary>
public interface IService
{
    /// <summary>Once, when all services are known and the game is ready.</summary>
    void OnStart();

    /// <summary>Once, at registration: services registered before are there, later ones are not.</summary>
    void OnInit();

    void OnDispose();

    /// <summary>Every frame from the start on.</summary>
    void OnUpdate();

    /// <summary>True when the game is hidden or loses the focus, false when it comes back.</summary>
    void OnApplicationPause(bool pause);
}
