using Desktop;
using Engine;
using Game.Core;

namespace Viewer;

/// <summary>The window with one thing in it, whose time can be held and stepped.</summary>
internal sealed class Stage(Host host, GameWindow window, Options options) : IDisposable
{
    private IDisposable? hold;

    public bool Play()
    {
        Page page = Page.Find(host, options.Address);
        Scenes.Add("Viewer", root =>
        {
            if (options.IsGerman)
                host.Get<Localization>().Choose(Languages.German);
            page.Build(root, options.Address);
        });
        Scenes.Open("Viewer");

        if (options.Input is { } input)
            InputRecording.Parse(File.ReadAllText(input)).Play(host);

        if (options.Save is { } file)
            return Save(file);

        while (!host.IsQuitting)
        {
            bool isStep = Input.WasPressed(Key.Right);

            if (Input.WasPressed(Key.Space))
                hold = hold == null ? Pause.Hold() : Release();

            if (Input.WasPressed(Key.R))
                Scenes.Open("Viewer");

            if (isStep && hold != null)
            {
                hold = Release();
                window.Frame(TimeKeeper.Step);
                hold = Pause.Hold();
            }
            else
            {
                window.Frame();
            }
        }

        return true;
    }

    public void Dispose() => Release();

    private bool Save(string file)
    {
        // The scene opens at the end of the first frame.
        for (int i = 0; i <= options.Frames; i++)
        {
            // Drawing is by far the slowest part without a graphics card, so only the saved frames and those before them are drawn.
            if (i == 0 || NameOf(i, file) != null || NameOf(i + 1, file) != null)
                window.Frame(TimeKeeper.Step, NameOf(i, file));
            else
                host.Frame();
        }

        return File.Exists(file);
    }

    private string? NameOf(int frame, string file)
    {
        if (frame == options.Frames)
            return file;

        return options.Every > 0 && frame % options.Every == 0 ? Path.ChangeExtension(file, $"{frame:0000}.png") : null;
    }

    private IDisposable? Release()
    {
        hold?.Dispose();
        return null;
    }
}
