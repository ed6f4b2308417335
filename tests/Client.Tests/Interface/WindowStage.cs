/*
 * Builds a Stage and a GameManager that tests can open windows on without a server. The
 * constructor prepares both and begins recording sounds and quits; a test then opens windows
 * through Dialogs, moves time with Pass, and reads or clicks parts by name.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>The game's interface without its start: nothing is loaded and nobody is asked.</summary>
public sealed class WindowStage : IDisposable
{
    public WindowStage()
    {
        var content = Content.FindFolder();
        Stage = new Stage(new Content(content, typeof(GameManager).Assembly, typeof(WindowStage).Assembly));
        Stage.Screen.Resize(1920, 1080);
        Game = GameManager.Create(Stage, new GameSettings
        {
            Servers = MasterServerConfig.ForServer(new Uri("http://localhost:9")),
            ContentFolder = content,
            Language = Language.English,
            Quit = () => Quits++,
        });
        // Switched off before a frame has run, so that the game does not begin to start up.
        Game.Enabled = false;
        // Sounds are kept without their common prefix, so tests compare the short names.
        Dialogs.SoundWanted += id => Sounds.Add(id.Replace("sounds_interface_", ""));
    }

    public Stage Stage { get; }

    public GameManager Game { get; }

    public DialogsManager Dialogs => Game.DialogsManager;

    public List<string> Sounds { get; } = [];

    public int Quits { get; private set; }

    public T Get<T>() where T : DialogController => Dialogs.Get<T>()!;

    public void Pass(double seconds)
    {
        for (var left = seconds; left > 1e-6; left -= 0.05)
            Stage.Frame(0.05);
    }

    /// <summary>The text that the player sees, null when it is hidden.</summary>
    public static string? Seen(DialogController window, string part) =>
        window.Owner.Find(part) is { ActiveInTree: true } found ? found.Down<Text>()[0].Value : null;

    /// <summary>
    /// Submits the button directly, without mouse or focus, so it also works on one that is
    /// covered.
    /// </summary>
    public static void Click(DialogController window, string button) => window.Owner.Find(button)!.Get<Button>()!.OnSubmit();

    public void Dispose() => Game.Owner.DestroyNow();
}
