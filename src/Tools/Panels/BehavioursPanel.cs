/*
 * Lists the examples by topic and hands the clicked one to a single BehaviourShow, whose state is
 * drawn above the list while it shows something. The examples are read and grouped once, when the
 * panel is built. Outside a battle that is playing, nothing is drawn.
 */
using Murvel.Client.Core;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Panels;

/// <summary>Behaviours at work: small trees by topic, each of which runs on a body before the player.</summary>
public sealed class BehavioursPanel(GameManager game) : IDebugPanel
{
    public const string Title = "behaviours";

    private readonly List<IGrouping<string, BehaviourExample>> _topics = [.. BehaviourExample.ReadAll().GroupBy(static example => example.Topic)];
    private readonly BehaviourShow _show = new(game);
    private string _topic = "";
    private string _error = "";

    public string Name => Title;

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true })
            return;
        if (_show.Shown is { } shown)
            DrawShown(gui, shown);
        foreach (var topic in _topics)
        {
            // One field holds the open topic, so opening another closes the last, and a second
            // click on the same one closes it.
            if (gui.Button(topic.Key.Replace('_', ' ')))
                _topic = _topic == topic.Key ? "" : topic.Key;
            foreach (var example in topic.Where(example => example.Topic == _topic))
            {
                if (gui.Line(example.Name.Replace('_', ' ')))
                    Play(example);
            }
        }
    }

    private void DrawShown(PanelGui gui, BehaviourExample shown)
    {
        gui.Label($"{shown.Name.Replace('_', ' ')}: {_show.Status}");
        // The message of a failed Play takes the place of the hint until a later Play returns
        // without throwing, which clears it.
        gui.Label(_error.Length > 0 ? _error : shown.Hint);
        foreach (var (name, value) in _show.Describe())
            gui.Cells(name, value);
        if (gui.Button("again"))
            Play(shown);
    }

    private void Play(BehaviourExample example)
    {
        try
        {
            _show.Play(example);
            _error = "";
        }
        catch (InvalidDataException mistake)
        {
            _error = mistake.Message;
        }
    }
}
