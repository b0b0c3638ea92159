using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

internal static unsafe class SystemLanguage
{
    /// <summary>The two-letter code of the language that the player has chosen for the system, or null if it is unknown.</summary>
    public static string? Find()
    {
        SDL_Locale** wanted = SDL_GetPreferredLocales((int*)null);
        string? language = wanted == null || wanted[0] == null ? null : Marshal.PtrToStringUTF8((nint)wanted[0]->language);
        SDL_free(wanted);
        return language;
    }
}
