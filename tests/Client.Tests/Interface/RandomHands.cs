/*
 * Feeds a play session with random input, one action for each call of Act. Act gathers what can be
 * pressed in a window, aims at a point, picks the kind of action and carries it out through the
 * session that Note returns. All choices draw from one seeded generator, so a run repeats only
 * while the windows offer the same targets in the same order.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

/// <summary>A player who doesn't look: clicks, drags, scrolls, types and presses whatever comes, the same way for the same seed.</summary>
internal sealed class RandomHands(PlaySession play, int seed)
{
    private static readonly Key[] Keys =
        [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.E, Key.R, Key.Q, Key.C, Key.Z, Key.X, Key.Tab, Key.Backspace, Key.H];

    private static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>();
    /// <summary>
    /// Holds input that text handling may trip over: a blank, markup, a format placeholder,
    /// Cyrillic letters and a character made of two UTF-16 units.
    /// </summary>
    private static readonly string[] Texts = ["a", "12", " ", "<b>", "{0}", "Ёж", "😀"];

    private readonly Random _random = new(seed);

    public List<string> Done { get; } = [];

    public void Act(SceneObject window)
    {
        // An object with several handlers counts once, so it isn't aimed at more often than the
        // others.
        var targets = window.Down<IPointerDownHandler>().OfType<Component>().Select(static handler => handler.Owner).Distinct().ToArray();
        // Drawn even when the action turns out to be typing or a key; moving it into the cases
        // would change what known seeds do.
        var (name, point) = Aim(targets);
        // Of twelve numbers, 0 to 3 click, 4 to 8 have an action each, and 9 to 11 press a key.
        switch (_random.Next(12))
        {
            case < 4:
                Note($"click {name}").Click(point);
                break;
            case 4:
                Note($"double click {name}").Click(point).Click(point);
                break;
            case 5:
                var (otherName, other) = Aim(targets);
                Note($"drag {name} to {otherName}").Drag(point, other);
                break;
            case 6:
                Note($"scroll at {name}").MoveMouse(point).Stage.Input.FeedScroll(new Vector2(0, _random.Next(-5, 6)));
                break;
            case 7:
                Note("type").Type(Pick(Texts));
                break;
            case 8:
                var button = Pick(PadButtons);
                Note($"pad {button}").Press(button);
                break;
            default:
                var key = Pick(Keys);
                Note($"key {key}").Press(key);
                break;
        }
    }

    /// <summary>
    /// Nine times in ten a target's centre is taken, otherwise any point of the screen. With no
    /// targets the first test fails, so Pick never gets an empty array here, on which it would
    /// throw.
    /// </summary>
    private (string Name, Vector2 Point) Aim(SceneObject[] targets) =>
        targets.Length > 0 && _random.Next(10) > 0 && Pick(targets) is var target
            ? (target.Name, ((Rect)target.Transform).ScreenArea().Center)
            : ("anywhere", new Vector2(_random.NextSingle(), _random.NextSingle()) * play.Stage.Screen.Size);

    private T Pick<T>(T[] choices) => choices[_random.Next(choices.Length)];

    private PlaySession Note(string action)
    {
        // Written down before the action runs, so after a failure the last entry names the action
        // that caused it.
        Done.Add(action);
        return play;
    }
}
