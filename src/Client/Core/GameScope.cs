using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>
/// What code reaches without a reference: the game manager, the language and the log. It belongs to one game and follows the work
/// that this game starts onto other threads, so several games can run in one process.
/// </summary>
/// <param name="manager">None for tools that show content without a game.</param>
public sealed class GameScope(GameManager? manager)
{
    private static readonly AsyncLocal<GameScope> Entered = new();

    // A delegate with so many listeners would be copied whenever a name tag comes into sight.
    private readonly List<Action?> _localizeListeners = [];

    internal event Action? OnLocalize
    {
        add => _localizeListeners.Add(value);
        remove => _localizeListeners.Remove(value);
    }

    public static GameScope Current => Entered.Value ??= new GameScope(null);

    public GameManager? Manager { get; } = manager;

    internal PresentationScope Presentation { get; } = new();

    internal Language Language { get; set; } = Language.Find(CultureInfo.CurrentUICulture.TwoLetterISOLanguageName) ?? Language.English;

    internal LocalizationStringsDescription? DownloadedStrings { get; set; }

    /// <summary>The caller works for this game from now on. Only one who drives several games needs to say so.</summary>
    public void Enter()
    {
        Entered.Value = this;
        if (Manager is not null)
            GameLog.Listen(Manager.Stage.Log.Write);
    }

    internal void Localize()
    {
        foreach (var listener in _localizeListeners.ToArray())
            listener?.Invoke();
    }
}
