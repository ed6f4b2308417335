using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Murvel.Client.Support;

/// <summary>The notifications of a desktop that has a D-Bus, as those of Linux do. Elsewhere nothing is shown.</summary>
public sealed class DBusNotifier(Action<string> log) : IDesktopNotifier
{
    private const string Service = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";
    private const string AppName = "Murvel";

    /// <summary>What a click on the message itself is called.</summary>
    private static readonly string[] ClickActions = ["default", AppName];

    /// <summary>Leaves it to the desktop how long a message stays.</summary>
    private const int UsualTime = -1;

    /// <summary>What a click on each message does.</summary>
    private readonly ConcurrentDictionary<uint, Action> _shown = [];

    private Task _last = Task.CompletedTask;

    /// <summary>Open for as long as a message may be clicked.</summary>
    private DBusConnection? _bus;

    public void Show(string title, string text, Action onClick) => Enqueue(async bus =>
    {
        var id = await bus.CallMethodAsync(
            Compose(bus, "Notify", "susssasa{sv}i", (ref MessageWriter message) =>
            {
                message.WriteString(AppName);
                message.WriteUInt32(0); // It takes no other's place.
                message.WriteString("");
                message.WriteString(title);
                message.WriteString(Escape(text));
                message.WriteArray(ClickActions);
                message.WriteDictionary(new Dictionary<string, VariantValue>());
                message.WriteInt32(UsualTime);
            }),
            static (Message reply, object? _) => reply.GetBodyReader().ReadUInt32());
        _shown[id] = onClick;
    });

    public void CloseAll() => Enqueue(async bus =>
    {
        foreach (var id in _shown.Keys)
            await bus.CallMethodAsync(Compose(bus, "CloseNotification", "u", (ref MessageWriter message) => message.WriteUInt32(id)));
        Disconnect();
    });

    public void ShowLater(IReadOnlyList<Reminder> reminders)
    {
        if (OperatingSystem.IsLinux() && DBusAddress.Session is not null)
            new SessionTimers(log).Set(reminders);
    }

    /// <summary>Desktops take a text for markup, and a player may be called anything.</summary>
    public static string Escape(string text) => text
        .Replace("&", "&amp;", StringComparison.Ordinal)
        .Replace("<", "&lt;", StringComparison.Ordinal)
        .Replace(">", "&gt;", StringComparison.Ordinal);

    private delegate void WriteBody(ref MessageWriter message);

    private static MessageBuffer Compose(DBusConnection bus, string member, string signature, WriteBody writeBody)
    {
        var message = bus.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Path, Service, member, signature);
        writeBody(ref message);
        return message.CreateMessage();
    }

    /// <summary>One after another, and never on the game's own thread: a desktop may take its time.</summary>
    private void Enqueue(Func<DBusConnection, Task> work) => _last = _last.ContinueWith(_ => Run(work), TaskScheduler.Default).Unwrap();

    private async Task Run(Func<DBusConnection, Task> work)
    {
        try
        {
            if (_bus is null && DBusAddress.Session is { } address)
                await ConnectAsync(address);
            if (_bus is not null)
                await work(_bus);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Disconnect();
            log("[Notifications]" + e.Message); // There is a bus, but nobody on it who shows messages.
        }
    }

    private async Task ConnectAsync(string address)
    {
        _bus = new DBusConnection(address);
        await _bus.ConnectAsync();
        var clicks = new MatchRule { Type = MessageType.Signal, Path = Path, Interface = Service, Member = "ActionInvoked" };
        await _bus.AddMatchAsync(
            clicks, static (Message signal, object? _) => signal.GetBodyReader().ReadUInt32(),
            (Notification<uint> heard) =>
            {
                if (heard.HasValue && _shown.TryGetValue(heard.Value, out var click))
                    click();
            },
            emitOnCapturedContext: false);
    }

    private void Disconnect()
    {
        _shown.Clear();
        _bus?.Dispose();
        _bus = null;
    }
}
