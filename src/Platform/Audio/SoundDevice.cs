using System.Runtime.InteropServices;
using Raylib_cs;

namespace Murvel.Platform.Audio;

/// <summary>The computer's sound output. It asks for samples on a thread of its own.</summary>
public sealed unsafe class SoundDevice : IAudioOutput
{
    private const int Rate = 44100;

    // The device knows only one function without an object; there is one device.
    private static AudioFiller? _fill;

    private AudioStream _stream;

    public bool Start(AudioFiller fill)
    {
        if (OperatingSystem.IsLinux() && !HasSoundOnLinux())
            return false;
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
            return false;
        _fill = fill;
        _stream = Raylib.LoadAudioStream(Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        return true;
    }

    public void Dispose()
    {
        if (_fill is null)
            return;
        _fill = null;
        Raylib.StopAudioStream(_stream);
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Looking for a device where there is none fills the terminal with complaints.</summary>
    private static bool HasSoundOnLinux()
    {
        var session = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
            || File.Exists(Path.Combine(session, "pulse", "native")) || File.Exists(Path.Combine(session, "pipewire-0"));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        if (_fill is { } fill)
            fill(output, Rate);
        else
            output.Clear();
    }
}
