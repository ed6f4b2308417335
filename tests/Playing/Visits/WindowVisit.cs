using System.Reflection;
using Murvel.Client.Interface;

namespace Murvel.Playing.Visits;

/// <summary>A way to open one window on a world in mid-game: for pictures, and for the tests that go through all windows.</summary>
public sealed record WindowVisit(string Name, Action<PlaySession> Show)
{
    /// <summary>What it shows grows with the recipes that are known and the items that are stored.</summary>
    public bool ShowsStorage => Name == "stats" || Name.Split('.')[0] is "loot" or "warehouse" or "wagon" or "craft" or "technology"
        or "cooking_dex" or "workbenches" or "workshop" or "fields_list" or "collection" or "collection_upgrade" or "repair_workbench"
        or "recycle_workbench" or "workbench_augmentation" or "electricity_generator";

    /// <summary>
    /// Those that are marked by <see cref="VisitAttribute"/>, and for each other window of the game one that opens it with its defaults.
    /// </summary>
    public static List<WindowVisit> All(PlaySession play)
    {
        List<WindowVisit> visits =
        [
            .. from type in typeof(WindowVisit).Assembly.GetTypes()
               from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
               let mark = method.GetCustomAttribute<VisitAttribute>()
               where mark is not null
               select new WindowVisit(mark.Name, method.CreateDelegate<Action<PlaySession>>()),
        ];
        var visited = visits.Select(visit => visit.Name.Split('.')[0]).ToHashSet();
        visits.AddRange(play.Game.DialogsManager.DialogDataList.Where(window => !visited.Contains(window.Id))
            .Select(window => new WindowVisit(window.Id, session => ShowWithDefaults(session, window))));
        return [.. visits.OrderBy(visit => visit.Name, StringComparer.Ordinal)];
    }

    /// <summary>Closes every window, also those that a player can't close.</summary>
    public static void CloseAll(PlaySession play)
    {
        var windows = play.Game.DialogsManager;
        windows.CloseAllDialogs();
        for (var left = 8; left > 0 && windows.GetTopmostModalDialog() is { } modal; left--)
            modal.Hide();
        windows.CloseAllDialogs();
    }

    /// <summary>Opens the window in place of whatever is open, and lets it settle.</summary>
    public void Open(PlaySession play)
    {
        play.Game.Scope.Enter();
        CloseAll(play);
        Show(play);
        play.HearClans().Pass(0.6);
    }

    private static void ShowWithDefaults(PlaySession play, DialogData window)
    {
        var windows = play.Game.DialogsManager;
        windows.Preload();
        if (play.Stage.Assets.Load<DialogController>(window.TemplateAddress) is DialogPanelController)
            windows.ShowFullscreenDialog(new CheatDialogContext(window.Id));
        else
            windows.GetById(window.Id)?.Show();
    }
}
