using System.Diagnostics;
using System.Runtime.ExceptionServices;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Raylib_cs;
using Color = Murvel.Platform.Rendering.Color;

namespace Murvel.Platform.Rendering;

/// <summary>
/// The display of a stage from the beginning of a game's start to its end. The window takes long to open, and its shaders to compile; so the
/// stage runs on a thread of its own until it is no longer hurried. Whatever it wants drawn waits for the thread of the window.
/// </summary>
public sealed class OpeningWindow : IDisplay
{
    /// <summary>As much as a main thread has.</summary>
    private const int StackBytes = 8 << 20;

    /// <summary>Milliseconds between two looks at what the player does with the window.</summary>
    private const int InputPeriod = 20;

    private const string CardPrefs = "graphics_card";

    private readonly Stage _stage;
    private readonly Lock _lock = new();
    private readonly Queue<Action> _drawings = new();
    private readonly Queue<ShaderVariant> _shaders = new();
    private readonly SemaphoreSlim _wanted = new(0);
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private volatile GameWindow? _window;
    private volatile bool _isOver;
    private volatile bool _quit;
    private volatile bool _isBusy;
    private bool _hasDrawn;
    private GraphicsCard? _lastCard;

    public OpeningWindow(Stage stage)
    {
        _stage = stage;
        stage.Display = this;
        if (stage.Preferences.GetString(CardPrefs).Split('\n') is [var name, var vendor, var version])
            _lastCard = new GraphicsCard(name, vendor, version);
    }

    /// <summary>It has shown its first picture, and the stage's screen has its size.</summary>
    public bool IsShown => _hasDrawn;

    /// <summary>That of the last start until <see cref="ConfirmCard"/> was called: most know it before the window is open.</summary>
    public GraphicsCard Card => _lastCard ?? Ask(static window => window.Card);

    public bool IsFullscreen
    {
        get => Ask(static window => window.IsFullscreen);
        set => Ask(window => window.IsFullscreen = value);
    }

    public void BringBack() => Do(static window => window.BringBack());

    /// <summary>Opens the window, which is the stage's display from then on.</summary>
    /// <param name="begin">Puts the game on the stage, on another thread, which then runs the first frames.</param>
    public GameWindow Open(WindowOptions options, Action begin)
    {
        GameWindow.CheckScreen();
        if (options.Sound)
            _stage.Audio.OpenLater(new SoundDevice());
        var running = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        new Thread(() => RunStage(begin, running), StackBytes) { Name = "Stage", IsBackground = true }.Start();
        try
        {
            _window = new GameWindow(_stage, options);
        }
        catch
        {
            Serve(running.Task);
            _stage.Notify(ApplicationEvent.Quit);
            throw;
        }

        Serve(running.Task);
        _window.Attach();
        if (running.Task.Exception is { } error)
        {
            _window.Dispose();
            ExceptionDispatchInfo.Throw(error.InnerException!);
        }

        if (_quit)
            _window.Quit();
        return _window;
    }

    /// <summary>The window closes as soon as it is open. Also does it later, and on any thread.</summary>
    public void Quit()
    {
        _quit = true;
        _window?.Quit();
    }

    /// <summary>Waits for the window. False if it has another card than <see cref="Card"/> told so far.</summary>
    public bool ConfirmCard()
    {
        var told = _lastCard;
        _lastCard = null;
        var card = Card;
        if (card == told)
            return true;
        _stage.Preferences.Set(CardPrefs, $"{card.Name}\n{card.Vendor}\n{card.Version}");
        _stage.Preferences.Save();
        return told is null;
    }

    /// <summary>After the first picture, shaders come first.</summary>
    public void Draw(Stage stage)
    {
        _isOver |= !stage.Time.IsHurried;
        if (_window is not { } opened || (_hasDrawn && (_isBusy || !opened.IsDue(stage))))
            return;
        Do(window =>
        {
            // A screen of another size is laid out first, in the next frame.
            if (window.FollowSize())
                return;
            window.DrawFrame(stage);
            _hasDrawn = true;
            lock (_lock)
                _drawings.Enqueue(window.ShowFrame);
        });
    }

    public void Draw(Stage stage, Camera camera) => Do(window => window.Draw(stage, camera));

    public void Draw(Stage stage, Camera camera, RenderTexture target, Area? within, Color clear, Action<RenderQueue> fill) =>
        Do(window => window.Draw(stage, camera, target, within, clear, fill));

    public void Draw(Stage stage, Material material, RenderTexture target, Area? within) =>
        Do(window => window.Draw(stage, material, target, within));

    public Texture Read(RenderTexture source) => Ask(window => window.Read(source));

    public void WarmUp(ShaderVariant variant)
    {
        lock (_lock)
            _shaders.Enqueue(variant);
        _wanted.Release();
    }

    public void TakeScreenshot(Action<Texture> receive) => Do(window => window.TakeScreenshot(receive));

    private void RunStage(Action begin, TaskCompletionSource running)
    {
        try
        {
            begin();
            for (var last = TimeSpan.Zero; !_isOver;)
            {
                var now = _watch.Elapsed;
                _stage.Frame((now - last).TotalSeconds);
                last = now;
                if ((_watch.Elapsed - now).TotalSeconds < GameWindow.ShortestFrame)
                    Thread.Sleep(TimeSpan.FromSeconds(GameWindow.ShortestFrame));
            }

            running.SetResult();
        }
        catch (Exception error)
        {
            running.SetException(error);
        }

        _wanted.Release();
    }

    /// <summary>Does what the stage wants until that has ended its last frame on the other thread.</summary>
    private void Serve(Task running)
    {
        while (true)
        {
            if (TakeNext() is { } next)
            {
                next();
                continue;
            }

            if (running.IsCompleted)
                return;
            _isOver |= _window is not { IsClosing: false };
            if (!_wanted.Wait(InputPeriod) && _window is not null)
                Raylib.PollInputEvents();
        }
    }

    private Action? TakeNext()
    {
        lock (_lock)
        {
            _isBusy = _shaders.Count > 0;
            if (_drawings.TryDequeue(out var drawing))
                return drawing;
            return _shaders.TryDequeue(out var variant) ? () => _window?.WarmUp(variant) : null;
        }
    }

    private void Do(Action<GameWindow> use) => Ask(window =>
    {
        use(window);
        return true;
    });

    /// <summary>Waits for the answer.</summary>
    private T Ask<T>(Func<GameWindow, T> use)
    {
        var answer = new TaskCompletionSource<T>();
        var context = ExecutionContext.Capture()!;
        lock (_lock)
        {
            _drawings.Enqueue(() => ExecutionContext.Run(
                context,
                _ =>
                {
                    try
                    {
                        answer.SetResult(use(_window ?? throw new NoDisplayException()));
                    }
                    catch (Exception error)
                    {
                        answer.SetException(error);
                    }
                },
                null));
        }

        _wanted.Release();
        return answer.Task.GetAwaiter().GetResult();
    }
}
