using System.Diagnostics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>
/// Loads the templates that the last start needed while this one waits for the server or the design data, as the world will ask for them
/// all at once.
/// </summary>
internal sealed class TemplatePreloader(Stage stage)
{
    /// <summary>Milliseconds of a frame. What the start waits for may have come meanwhile.</summary>
    private const long Share = 3;

    private readonly Queue<string> _waiting = new(StartAssets.ReadTemplates(stage.Folders));

    public void Continue()
    {
        for (var watch = Stopwatch.StartNew(); watch.ElapsedMilliseconds < Share && _waiting.TryDequeue(out var template);)
            stage.Assets.Expect(template);
    }
}
