/*
 * Drives a WsClient from the test's own thread: Until calls Update again and again until a
 * condition holds, and Connect is a StartConnection followed by such a wait. One Recorder serves
 * the base class as both clock and log, so the time it gives stays at 0 until a test sets Now, and
 * logged lines can be compared in order.
 */
using System.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Server.Tests.Company;

/// <summary>A message connection whose owner drives it until something holds.</summary>
public sealed class TestClient : WsClient
{
    private readonly Recorder _recorder;

    private TestClient(UshortBasedCommandRegistry registry, string url, Recorder recorder, TimeSpan responseTimeout)
        : base(registry, url, TimeSpan.FromSeconds(5), responseTimeout, recorder, recorder, maxSendBufferSize: 1000)
    {
        _recorder = recorder;
        OnDisconnect += () => Disconnects++;
    }

    public float Now
    {
        set => _recorder.Now = value;
    }

    public List<string> Log => _recorder.Lines;

    public int Disconnects { get; private set; }

    public static TestClient Create(UshortBasedCommandRegistry registry, string url, double responseSeconds = 60) =>
        new(registry, url, new Recorder(), TimeSpan.FromSeconds(responseSeconds));

    public TestClient Connect()
    {
        StartConnection();
        Until(() => IsConnected);
        return this;
    }

    /// <summary>
    /// The condition is checked first, so one that holds already costs no Update. The limit of 600
    /// seconds runs on a real stopwatch, since Now stands still unless a test moves it.
    /// </summary>
    public void Until(Func<bool> condition, params TestClient[] others)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 600, "Not within the time. Log:\n" + string.Join("\n", Log));
            Update();
            foreach (var other in others)
                other.Update();
        }
    }

    private sealed class Recorder : ITimeProvider, ILogger
    {
        public float Now { get; set; }

        public List<string> Lines { get; } = [];

        public float GetTimeInSeconds() => Now;

        public void LogError(string message) => Lines.Add(message);

        public void LogWarning(string message) => Lines.Add(message);

        public void LogInfo(string message) => Lines.Add(message);

        public void LogException(string message, Exception exception) => Lines.Add(message + exception.Message);
    }
}
