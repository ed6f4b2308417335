using Murvel.Client.Interface;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Client.Core;

/// <summary>
/// While something loads, tells the player about the first logged exception that keeps the game from going on. It recognises
/// exceptions by the names in their text, wherever they come from.
/// </summary>
public sealed class ExceptionHandlingManager(GameManager manager)
{
    /// <summary>The game can go on after these.</summary>
    private static readonly string[] HandledExceptions =
    [
        "Xbox Live identity provider is not found", "SaveLoadException", "ReferencesLoadException", "BugReportException",
        "ClientToEtlCacheException", "LadderException", typeof(FramedTcpClient).FullName!,
    ];

    private static readonly string[] InternalErrorExceptions =
    [
        nameof(NullReferenceException), nameof(KeyNotFoundException), nameof(ArgumentException), nameof(ArgumentNullException),
        nameof(ArgumentOutOfRangeException), nameof(InvalidOperationException), nameof(ApplicationException),
    ];

    private bool _isEnabled;

    /// <summary>Raised once, with the first exception.</summary>
    public event Action? OnAppCrashed;

    public bool IsAppCrashed { get; private set; }

    /// <summary>The player was told about an exception, and that message must stay.</summary>
    public bool IsMessageShown { get; private set; }

    public void StartHandling()
    {
        if (_isEnabled)
            return;

        _isEnabled = true;
        manager.Stage.Log.Written += OnStageLog;
    }

    public void StopHandling()
    {
        if (!_isEnabled)
            return;

        _isEnabled = false;
        manager.Stage.Log.Written -= OnStageLog;
    }

    private void OnStageLog(LogLevel level, string text, Exception? error)
    {
        if (error is not null && !error.ToString().Contains(nameof(UnknownDeviceException)))
            manager.DispatchToMainThreadIfNeeded(() => Handle(error.ToString()));
    }

    private void Handle(string text)
    {
        if (!IsAppCrashed)
        {
            IsAppCrashed = true;
            manager.CrashReporting.SetAppCrashed();
            OnAppCrashed?.Invoke();
        }

        // An exception that the game can go on after doesn't hide a later one that stops it.
        if (IsMessageShown || (HandledExceptions.Any(text.Contains) && !IsFatal(text)))
            return;

        IsMessageShown = true;
        var message = manager.SystemMessageDialog;
        if (text.Contains(nameof(TestDiskReadWriteException)))
            message.ShowNotEnoughSpace();
        else if (text.Contains("MigrationDataException"))
            message.ShowUpdateGame();
        else if (InternalErrorExceptions.Any(text.Contains))
            message.ShowInternalError();
        else
            message.ShowBugReport();
    }

    private static bool IsFatal(string text) =>
        text.Contains(nameof(TestDiskReadWriteException)) || text.Contains("MigrationDataException");
}
