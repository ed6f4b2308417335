using System.Globalization;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Textures;
using Murvel.Playing.Story;
using Murvel.Playing.Visits;
using Murvel.Worlds.Story;

namespace Murvel.Client.Tests.Story;

/// <summary>
/// The game for whoever has no screen, or wants to see each moment: it plays the commands that it finds in a file, and answers with
/// a picture. Between them its time stands still.
/// </summary>
/// <remarks>
/// <para>
/// It runs under <c>. .ci/screen</c> as <c>Murvel.Client.Tests -explicit only -method "*.StepwisePlay.*"</c>. MURVEL_STEPS names a
/// folder. Commands are written to <c>in.new</c> there, which is then renamed to <c>in</c>; the answer comes as <c>out</c>,
/// and exceptions are added to <c>errors</c>.
/// MURVEL_CHAPTER=2 to 4 begins with that chapter instead of the first, and part of a quest's id, such as t1_bombparts, with that quest.
/// A copy of the data of a game that began with the first chapter goes on with that game, with MURVEL_PLAYED=SECONDS of it: so somebody
/// who plays gets a newer build.
/// </para>
/// <para>
/// Commands are parted by semicolons. <c>W+D 1.5</c> holds keys for so many seconds, and <c>E</c> presses one; <c>down F</c> and
/// <c>up F</c> hold one meanwhile. <c>go W+D 3</c> lets go sooner if another thing gets the mark of the use key, as whoever watches the
/// screen would. <c>click</c>, <c>rclick</c>, <c>dclick</c> and <c>mouse</c> take a point in the picture,
/// <c>press X Y SECONDS</c> holds the button there, and <c>drag</c> takes two points. <c>scroll -1</c>, <c>type WORDS</c>,
/// <c>wait SECONDS</c>, <c>shot</c> for one more picture, and <c>quit</c>. Whoever looks for a certain moment rather than plays has
/// <c>give ITEM COUNT</c>, <c>put X Z</c>, <c>talk CONVERSATION</c>, <c>finish QUEST</c> with part of its id, or <c>finish QUEST STEP STEP</c> for
/// all but those steps, <c>page NUMBER</c> of the Ship's Log, <c>travel ROUTE</c>, and <c>window NAME</c>, with the names of the visits to windows.
/// </para>
/// </remarks>
public sealed class StepwisePlay : IDisposable
{
    private static readonly string? Folder = Environment.GetEnvironmentVariable("MURVEL_STEPS");

    private readonly List<string> _answer = [];
    private readonly DirectoryInfo _save = Directory.CreateTempSubdirectory("murvel-stepwise");
    private readonly PlaySession _play;
    private int _pictures;
    private int _frames;

    public StepwisePlay()
    {
        Directory.CreateDirectory(Folder ?? throw new InvalidOperationException("MURVEL_STEPS names no folder."));
        var options = new PlayOptions { Tutorial = true, Intro = true, Draws = true, Seed = Random.Shared.Next(1, 10000) };
        var start = Environment.GetEnvironmentVariable("MURVEL_CHAPTER");
        if (Directory.Exists(start))
        {
            var played = Number(Environment.GetEnvironmentVariable("MURVEL_PLAYED") ?? "0");
            (_frames, _pictures) = ((int)(played / PlaySession.FrameTime), Directory.GetFiles(Folder, "*.png").Length);
            options = options with { Intro = false, Folder = start, StartTs = TestClock.DefaultStart + played + 180 };
        }
        else if (start is { Length: > 0 } and not "1")
        {
            var player = new ModelStoryPlayer();
            if (int.TryParse(start, out var chapter))
                player.PlayToChapter(chapter);
            else
                player.PlayToQuest(start);
            // With the gold and the ticket that a server has granted by then.
            Task.Run(() => ChapterSave.Write(player, _save.FullName)).GetAwaiter().GetResult();
            options = options with { Intro = false, Folder = _save.FullName, StartTs = player.Test.Clock.Now + 60 };
        }

        _play = new PlaySession(options);
        _play.ExpectError(""); // Whoever plays sees what comes of it.
        _play.Stage.Log.Written += static (_, text, error) =>
        {
            if (error is not null)
                File.AppendAllText(Path.Combine(Folder!, "errors"), $"{text}\n{error}\n\n");
        };
    }

    public void Dispose()
    {
        _play.Dispose();
        _save.Delete(recursive: true);
    }

    [Fact(Explicit = true)]
    public void Plays()
    {
        for (Answer(); ; Answer())
        {
            foreach (var command in Read().Split([';', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                if (command == "quit")
                    return;
                try
                {
                    Do(command.Split(' ', StringSplitOptions.RemoveEmptyEntries), command);
                }
                catch (Exception error) when (error is PlayException or FormatException or IndexOutOfRangeException or ArgumentException or InvalidOperationException)
                {
                    _answer.Add($"{command}: {error.Message}");
                }
            }
        }
    }

    private static string Read()
    {
        var file = Path.Combine(Folder!, "in");
        while (!File.Exists(file))
            Thread.Sleep(20);
        var commands = File.ReadAllText(file);
        File.Delete(file);
        return commands;
    }

    private void Answer()
    {
        Shoot();
        _answer.Add($"played {TimeSpan.FromSeconds(_frames * PlaySession.FrameTime):hh\\:mm\\:ss}");
        var file = Path.Combine(Folder!, "out");
        File.WriteAllLines(file + ".new", _answer);
        File.Move(file + ".new", file, overwrite: true);
        _answer.Clear();
    }

    /// <summary>As a graphics card draws it, though there is none: time stands still meanwhile.</summary>
    private void Shoot()
    {
        if (_play.Game.QualityManager.CurrentQualityType != QualityType.High)
            _play.Game.QualityManager.Setup((int)QualityType.High);
        var path = Path.Combine(Folder!, $"{++_pictures:0000}.png");
        Png.Save(_play.TakePicture(), path);
        _answer.Add(path);
    }

    private void Do(string[] words, string command)
    {
        switch (words[0])
        {
            case "wait":
                Pass(Number(words[1]));
                break;
            case "shot":
                Shoot();
                break;
            case "mouse":
                Move(Point(words, 1));
                break;
            case "click" or "rclick" or "dclick" or "press":
                Click(words);
                break;
            case "drag":
                Drag(Point(words, 1), Point(words, 3));
                break;
            case "scroll":
                _play.Stage.Input.FeedScroll(new Vector2(0, Number(words[1])));
                Pass(0.1);
                break;
            case "give":
                _play.Give(new Dictionary<string, int> { [words[1]] = int.Parse(words[2], CultureInfo.InvariantCulture) });
                break;
            case "put":
                _play.PutAt(new Vector3(Number(words[1]), 0, Number(words[2])));
                break;
            case "talk":
                _play.Battle.BattleUiController.Container.ConversationController.Show(words[1]);
                Pass(1.5);
                break;
            case "finish":
                foreach (var step in _play.World.QuestSystem.GetActiveQuests().First(quest => quest.Description.Id.Contains(words[1])).Subjects.ToList())
                {
                    if (!words.Skip(2).Any(name => step.Description.Id.EndsWith("_" + name, StringComparison.Ordinal)))
                        step.SetComplete();
                }
                break;
            case "page":
                _play.World.BattlepassSystem.BattlepassStory.BattlepassModel.SetLevel(int.Parse(words[1], CultureInfo.InvariantCulture), null);
                break;
            case "travel":
                _play.Travel(words[1]);
                break;
            case "window":
                (WindowVisit.All(_play).Find(visit => visit.Name == words[1]) ?? throw new ArgumentException("no such window")).Open(_play);
                Pass(0.3);
                break;
            case "type":
                _play.Type(command["type ".Length..]);
                break;
            case "go":
                Feed(words[1], down: true);
                var marked = _play.Targets.UseTarget;
                for (var left = Number(words[2]); left > 0 && (_play.Targets.UseTarget is not { } target || target == marked); left -= PlaySession.FrameTime)
                    Pass(PlaySession.FrameTime);
                Feed(words[1], down: false);
                break;
            case "down" or "up":
                Feed(words[1], words[0] == "down");
                break;
            default:
                Feed(words[0], down: true);
                Pass(words.Length > 1 ? Number(words[1]) : 0.1);
                Feed(words[0], down: false);
                break;
        }
    }

    private void Click(string[] words)
    {
        Move(Point(words, 1));
        var button = words[0] == "rclick" ? MouseButton.Right : MouseButton.Left;
        for (var i = 0; i < (words[0] == "dclick" ? 2 : 1); i++)
        {
            Set(button, down: true);
            if (words[0] == "press")
                Pass(Number(words[3]));
            Set(button, down: false);
        }
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        Move(from);
        Set(MouseButton.Left, down: true);
        for (var step = 1; step <= steps; step++)
            Move(Vector2.Lerp(from, to, (float)step / steps));
        Set(MouseButton.Left, down: false);
    }

    private void Move(Vector2 point)
    {
        _play.Stage.Input.FeedMouse(point);
        Pass(0.07);
    }

    private void Set(MouseButton button, bool down)
    {
        _play.Stage.Input.Feed(button, down);
        Pass(0.07);
    }

    private void Feed(string keys, bool down)
    {
        foreach (var key in keys.Split('+'))
            _play.Stage.Input.Feed(KeyOf(key), down);
        Pass(0.05);
    }

    private void Pass(double seconds)
    {
        for (var left = seconds; left > 0; left -= PlaySession.FrameTime)
        {
            _play.Frames();
            _frames++;
            if (_play.Game is not { LoadCompleted: true, InitialLoadingScreen.IsShow: false, LocationScreen.IsShow: false })
                _play.UntilDone(() => _play.Game is { LoadCompleted: true, InitialLoadingScreen.IsShow: false, LocationScreen.IsShow: false });
        }
    }

    private Vector2 Point(string[] words, int first) => new(Number(words[first]), _play.Stage.Screen.Height - Number(words[first + 1]));

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static Key KeyOf(string name) => name.ToLowerInvariant() switch
    {
        "ctrl" => Key.LeftControl,
        "shift" => Key.LeftShift,
        "esc" => Key.Escape,
        "," => Key.Comma,
        "." => Key.Period,
        "/" => Key.Slash,
        [>= '0' and <= '9'] => Enum.Parse<Key>("Digit" + name),
        _ => Enum.Parse<Key>(name, ignoreCase: true),
    };
}
