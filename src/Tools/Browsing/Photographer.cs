using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Browsing;

/// <summary>Takes pictures of templates, each after a second in which it can settle.</summary>
internal sealed class Photographer : IDisposable
{
    private const int FrameRate = 30;

    private readonly GameWindow _window;
    private readonly Viewer _viewer;
    private readonly Text _caption;

    public Photographer(int width, int height)
    {
        _window = new GameWindow(Stage, new WindowOptions { Width = width, Height = height, SmoothEdges = true, FixedFrame = 1.0 / FrameRate });
        Stage.Time.TargetRate = 0;
        Stage.ConnectTexts();
        _viewer = new Viewer(Stage);
        _caption = MakeCaption();
    }

    public Stage Stage { get; } = new(GameContent.Open());

    /// <summary>Chooses the language of all pictures by its name or code; false if the game has no such texts.</summary>
    public static bool TrySetLanguage(string name)
    {
        if (Language.Find(name) is not { } language)
            return false;
        Translator.CurrentLanguage = language;
        return true;
    }

    /// <summary>Null when there is nothing at the address.</summary>
    public Texture? Take(string address, string caption = "")
    {
        if (!_viewer.Show(address))
            return null;
        _caption.Value = caption;
        for (var i = 1; i < FrameRate; i++)
            _window.Step();
        Texture? picture = null;
        _window.TakeScreenshot(taken => picture = taken);
        _window.Step();
        return picture;
    }

    public void Dispose() => _window.Dispose();

    private Text MakeCaption()
    {
        var canvas = Canvas.Create(Stage, "Caption", sortOrder: int.MaxValue);
        var rect = new Rect();
        var text = new SceneObject(Stage, "text", rect);
        text.Attach(canvas.Owner);
        rect.Stretch(16, 16, 16, 16);
        return text.Add<Text>(made => (made.Size, made.Align) = (40, Alignment.LowerLeft));
    }
}
