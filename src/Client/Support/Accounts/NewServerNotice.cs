using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Tells players who come to another server with their progress what has come along, and what begins anew there.</summary>
public sealed class NewServerNotice : IGamePart
{
    /// <summary>The preference with the servers that the player knows, separated by blanks.</summary>
    public const string KnownServersKey = "known_servers";

    private GameManager? _untold;

    public void Init(GameManager manager)
    {
        if (manager.Settings.SharedServer is not { Authority: var server })
            return;

        var known = manager.Stage.Preferences.GetString(KnownServersKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (known.Contains(server))
            return;

        manager.Stage.Preferences.Set(KnownServersKey, string.Join(' ', known.Append(server)));
        manager.Stage.Preferences.Save();
        _untold = manager.RunningPlayer.BattlepassLevel > 1 ? manager : null;
    }

    public void AfterLoadingScreenVanishes()
    {
        _untold?.WhenNoDialogsOnScreenCall(_untold.SystemMessageDialog.ShowNewServer, holder: null, period: 1);
        _untold = null;
    }
}
