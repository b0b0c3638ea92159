namespace Game.Core;

/// <summary>What lives as long as the game and hears of its life cycle from <see cref="Architecture"/>.</summary>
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
