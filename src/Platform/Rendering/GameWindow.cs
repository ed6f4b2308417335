using System.Diagnostics;
using System.Runtime.InteropServices;
using Murvel.Platform.Audio;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>
/// The desktop window that shows a stage and drives its frames. Opening one makes it the stage's display; there can be one at
/// a time.
/// </summary>
public sealed class GameWindow : IDisplay, IDisposable
{
    /// <summary>Seconds between two looks at the input while a frame is awaited.</summary>
    private const double LongestBlink = 0.004;

    /// <summary>Seconds that a hurried frame takes at least, so that waiting for a server doesn't keep a core busy.</summary>
    internal const double ShortestFrame = 0.001;

    /// <summary>Hurried frames go undrawn for this many times as long as the last drawing took, within the two limits (seconds).</summary>
    private const int WorkPerDrawing = 8;
    private const double ShortestStill = 0.03;
    private const double LongestStill = 0.5;

    private readonly Stage _stage;
    private readonly WindowOptions _options;
    private readonly GraphicsDevice _device;
    private readonly SceneRenderer _scene;
    private readonly ScreenPass _screen;
    private readonly UiRenderer _interface;
    private readonly WindowInputReader _input = new();
    private readonly PropertyTable _nothing = new();
    private readonly Queue<Action<Texture>> _screenshots = new();
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private TimeSpan _lastFrame;
    private TimeSpan _nextHurriedDrawing;
    private TimeSpan _drawingStart;
    private bool _focused = true;
    private bool _minimized;
    private bool _quit;

    /// <summary>Opens the window; a <see cref="NoDisplayException"/> says so when there is no screen.</summary>
    public GameWindow(Stage stage, WindowOptions? options = null)
    {
        _stage = stage;
        _options = options ?? new WindowOptions();
        CheckScreen();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(FlagsOf(_options));
        Raylib.InitWindow(_options.Width, _options.Height, _options.Title);
        if (!Raylib.IsWindowReady())
            throw new NoDisplayException();
        Raylib.SetExitKey(KeyboardKey.Null);
        _device = new GraphicsDevice();
        _screen = new ScreenPass(_device);
        _scene = new SceneRenderer(_device, _screen);
        _interface = new UiRenderer(_device);
        if (stage.Display is not OpeningWindow)
            Attach();
    }

    /// <summary>The user closed the window, or the game asked for its end.</summary>
    public bool IsClosing => _quit || Raylib.WindowShouldClose();

    /// <summary>Without a graphics card the processor draws, which is slow.</summary>
    public static bool HasCard => GraphicsDevice.HasCard;

    public GraphicsCard Card => field ??= OpenGl.DescribeCard();

    public bool IsFullscreen
    {
        get => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value != IsFullscreen)
                Raylib.ToggleBorderlessWindowed();
        }
    }

    public void BringBack()
    {
        if (Raylib.IsWindowMinimized())
            Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>Runs frames until the window closes, then tells the stage that the application quits.</summary>
    public void Run()
    {
        while (!IsClosing)
            Step();
        _stage.Notify(ApplicationEvent.Quit);
    }

    /// <summary>Runs one frame.</summary>
    public void Step()
    {
        AwaitTurn();
        FollowSize();
        FollowFocus();
        var now = _watch.Elapsed;
        var passed = _options.FixedFrame > 0 ? _options.FixedFrame : (now - _lastFrame).TotalSeconds;
        _lastFrame = now;
        _stage.Frame(passed);
    }

    /// <summary>Ends <see cref="Run"/> after this frame.</summary>
    public void Quit() => _quit = true;

    public void TakeScreenshot(Action<Texture> receive) => _screenshots.Enqueue(receive);

    /// <summary>Writes the next finished frame as PNG.</summary>
    public void TakeScreenshot(string path) => TakeScreenshot(picture => Png.Save(picture, path));

    public void Draw(Stage stage)
    {
        if (!IsDue(stage))
        {
            Raylib.PollInputEvents();
            return;
        }

        DrawFrame(stage);
        ShowFrame();
    }

    /// <summary>Puts what was drawn on the screen. The stage may go on meanwhile.</summary>
    internal void ShowFrame()
    {
        var drawn = _watch.Elapsed;
        Raylib.EndDrawing();

        // A card's last step is mostly a wait for the screen, which says nothing about the cost.
        var cost = ((HasCard ? drawn : _watch.Elapsed) - _drawingStart).TotalSeconds;
        _nextHurriedDrawing = _watch.Elapsed + TimeSpan.FromSeconds(Math.Clamp(cost * WorkPerDrawing, ShortestStill, LongestStill));
    }

    public void Draw(Stage stage, Camera camera)
    {
        stage.Rendering.FindVisible(camera);
        _scene.Draw(stage, camera);
        _device.DrawInto(null, stage.Screen.Width, stage.Screen.Height);
    }

    public void Draw(Stage stage, Camera camera, RenderTexture target, Area? within, Color clear, Action<RenderQueue> fill)
    {
        GraphicsDevice.DrawWithin(within);
        _scene.Draw(stage, camera, target, clear, fill);
        GraphicsDevice.DrawWithin(null);
        _device.DrawInto(null, stage.Screen.Width, stage.Screen.Height);
    }

    public void Draw(Stage stage, Material material, RenderTexture target, Area? within)
    {
        _device.DrawInto(target, target.Width, target.Height);
        GraphicsDevice.DrawWithin(within);
        _screen.DrawOver(material, _nothing, stage.Rendering.Globals);
        GraphicsDevice.DrawWithin(null);
        _device.DrawInto(null, stage.Screen.Width, stage.Screen.Height);
    }

    public Texture Read(RenderTexture source)
    {
        _device.IdOf(source);
        return new Texture(source.Uploaded!.Read(source), source.Width, source.Height, source.IsMask);
    }

    public void WarmUp(ShaderVariant variant) => _scene.WarmUp(variant);

    public void Dispose()
    {
        if (_stage.Display != this)
            return;
        _stage.Display = null;
        _stage.Input.Reader = null;
        _input.Dispose();
        _stage.Audio.Dispose();
        _device.Close();
        Raylib.CloseWindow();
    }

    /// <summary>Says early that there can't be a window.</summary>
    internal static void CheckScreen()
    {
        if (OperatingSystem.IsLinux() && !HasVariable("DISPLAY") && !HasVariable("WAYLAND_DISPLAY"))
            throw new NoDisplayException();

        static bool HasVariable(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));
    }

    /// <summary>A hurried stage is seldom drawn.</summary>
    internal bool IsDue(Stage stage) => !stage.Time.IsHurried || _watch.Elapsed >= _nextHurriedDrawing || _screenshots.Count > 0;

    /// <summary>Gives the stage its display, input and sound.</summary>
    internal void Attach()
    {
        _stage.Display = this;
        // Clicks on a window that wasn't ready lead nowhere. They are counted one look late.
        var lost = new InputState();
        _input.Read(lost);
        _input.Read(lost);
        _stage.Input.Reader = _input;
        if (_options.Sound)
            _stage.Audio.OpenLater(new SoundDevice());
        FollowSize();
        _lastFrame = _watch.Elapsed;
    }

    /// <returns>Whether the window has another size than the stage had.</returns>
    internal bool FollowSize()
    {
        var former = _stage.Screen.Size;
        _stage.Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return _stage.Screen.Size != former;
    }

    private static ConfigFlags FlagsOf(WindowOptions options)
    {
        var flags = ConfigFlags.AlwaysRunWindow;
        if (options.WaitsForScreen)
            flags |= ConfigFlags.VSyncHint;
        if (options.Resizable)
            flags |= ConfigFlags.ResizableWindow;
        if (options.SmoothEdges)
            flags |= ConfigFlags.Msaa4xHint;
        if (options.Fullscreen)
            flags |= ConfigFlags.BorderlessWindowMode;
        return flags;
    }

    /// <summary>Raylib's own drawing expects the card as it left it.</summary>
    private static void LeaveCard()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.SetCullFace(1);
        Rlgl.EnableDepthMask();
    }

    /// <summary>The first camera that draws on the screen wipes it, unless its picture comes there by way of passes.</summary>
    private static bool IsCleared(IReadOnlyList<Camera> cameras)
    {
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Target is null)
                return cameras[i].Clear != CameraClear.Nothing && cameras[i].Passes.Count == 0;
        }

        return false;
    }

    internal void DrawFrame(Stage stage)
    {
        _drawingStart = _watch.Elapsed;
        _nextHurriedDrawing = TimeSpan.MaxValue; // Until this one is shown.
        _device.FreeUnused();
        _device.Shaders.Tidy(FeatureChoice.UsesShadows(stage.Rendering.Globals));
        Raylib.BeginDrawing();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, stage.Screen.Width, stage.Screen.Height);
        var cameras = stage.Rendering.Cameras;
        if (stage.Rendering.SmoothEdges || !IsCleared(cameras))
        {
            Rlgl.EnableDepthMask();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
        }

        for (var i = 0; i < cameras.Count; i++)
            _scene.Draw(stage, cameras[i]);
        _device.DrawInto(null, stage.Screen.Width, stage.Screen.Height);
        _interface.Draw(stage);
        while (_screenshots.TryDequeue(out var receive))
            receive(ReadScreen());
        LeaveCard();
    }

    private Texture ReadScreen()
    {
        var picture = new Texture(_stage.Screen.Width, _stage.Screen.Height);
        OpenGl.ReadPixels(picture.Width, picture.Height, picture.Pixels);
        foreach (ref var pixel in MemoryMarshal.Cast<byte, uint>(picture.Pixels.AsSpan()))
            pixel |= 0xff000000; // What lies behind the window doesn't count.
        return picture;
    }

    /// <summary>
    /// Waits until the next frame is due. The input is read all the while, since the window knows only what is down, and a tap
    /// can be shorter than a frame.
    /// </summary>
    private void AwaitTurn()
    {
        if (_stage.Time.TargetRate <= 0)
            return;
        var due = _lastFrame + TimeSpan.FromSeconds(_stage.Time.IsHurried ? ShortestFrame : 1.0 / _stage.Time.TargetRate);
        while ((due - _watch.Elapsed).TotalSeconds is var left and > 0)
        {
            _stage.Input.Reader?.Read(_stage.Input);
            Raylib.WaitTime(Math.Min(left, LongestBlink));
            Raylib.PollInputEvents();
        }
    }

    private void FollowFocus()
    {
        if (_focused != Raylib.IsWindowFocused())
        {
            _focused = !_focused;
            _stage.Notify(_focused ? ApplicationEvent.FocusGained : ApplicationEvent.FocusLost);
        }
        if (_minimized != Raylib.IsWindowMinimized())
        {
            _minimized = !_minimized;
            _stage.Notify(_minimized ? ApplicationEvent.Paused : ApplicationEvent.Resumed);
        }
    }
}
