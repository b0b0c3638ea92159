using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>Paths of the web interface.</summary>
public static class ApiEndPoint
{
    public const string onUpdateGuild = "onUpdateGuild/";
    public const string onUpdateMember = "onUpdateMember/";
    public const string onGetGuild = "onGetGuild/";
    public const string onGetMember = "onGetMember/";
}
