using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Playing;

/// <content>The player's eyes.</content>
public sealed partial class PlaySession
{
    /// <summary>Where <see cref="Picture"/> writes; null when nobody wants pictures.</summary>
    public static string? PictureFolder => Environment.GetEnvironmentVariable("MURVEL_PICTURES") is { Length: > 0 } folder ? folder : null;

    /// <summary>The window that the player can use; null when none is open.</summary>
    public DialogController? TopWindow =>
        (DialogController?)Game.DialogsManager.GetTopmostModalDialog() ?? Game.DialogsManager.GetFullscreenDialog();

    /// <summary>Waits until a window of that class is the topmost and has finished opening.</summary>
    public T Window<T>() where T : DialogController
    {
        Until(() => TopWindow is T, seconds: 5, $"the window {typeof(T).Name}").Pass(0.4);
        return TopWindow as T ?? throw Failure($"{typeof(T).Name} gave way to {TopWindow?.DialogId ?? "nothing"}.");
    }

    /// <summary>All active components of a class, in the scene and in the interface.</summary>
    public List<T> All<T>() where T : class => [.. Stage.Objects.Roots.Where(root => root.ActiveInTree).SelectMany(root => root.Down<T>())];

    /// <summary>The active object of that name: in the topmost window if there is one, else anywhere.</summary>
    public SceneObject Find(string name) =>
        (TopWindow is { } window ? FindActive(window.Owner, name) : null)
        ?? Stage.Objects.Roots.Select(root => FindActive(root, name)).FirstOrDefault(found => found is not null)
        ?? throw Failure($"Nothing called {name} is shown.");

    /// <summary>Whether an active text contains these words.</summary>
    public bool Shows(string words) => All<Text>().Exists(text => text.Enabled && text.Value.Contains(words));

    private static string Read(DialogController? window) =>
        string.Join(" | ", window?.Owner.Down<Text>().Where(static text => text is { Enabled: true, Value: not "" }).Select(static text => text.Value) ?? []);

    /// <summary>Writes what the player sees as NAME.png into <see cref="PictureFolder"/>. Only the time passes when there is none.</summary>
    public PlaySession Picture(string name)
    {
        if (PictureFolder is not { } folder || _display is null)
            return Frames(2);

        Directory.CreateDirectory(folder);
        Png.Save(TakePicture(), Path.Combine(folder, name + ".png"));
        return this;
    }

    /// <summary>Draws two frames and gives the second. Needs <see cref="PlayOptions.Draws"/>.</summary>
    public Texture TakePicture()
    {
        var display = _display ?? throw new InvalidOperationException("This session has no window.");
        Texture? picture = null;
        DrawFrame();
        display.TakeScreenshot(taken => picture = taken);
        DrawFrame();
        return picture!;
    }

    /// <summary>Runs a frame and draws all of it, as the game does. Needs <see cref="PlayOptions.Draws"/>.</summary>
    public PlaySession DrawFrame()
    {
        var display = _display ?? throw new InvalidOperationException("This session has no window.");
        display.DrawsFrames = true;
        Frames();
        display.DrawsFrames = false;
        return this;
    }

    private static SceneObject? FindActive(SceneObject thing, string name)
    {
        if (!thing.ActiveInTree)
            return null;
        if (thing.Name == name)
            return thing;
        foreach (var child in thing.Children)
        {
            if (FindActive(child, name) is { } found)
                return found;
        }

        return null;
    }
}
