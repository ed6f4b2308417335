/*
 * Drives the offline clan grounds and raids by hand, through their cheat methods and by writing
 * straight into their data. Draw reads that data again on each call and keeps no copy, so the
 * controls show what the simulation currently holds. The panel itself remembers just the name of
 * the enemy clan and the file name.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Tools.Panels;

/// <summary>What happens to clans that have no server, by hand.</summary>
public sealed class ClansPanel(GameManager game, OfflineClans clans) : IDebugPanel
{
    private string _enemy = "Magpies";
    private string _file = "";

    public string Name => "clans";

    public void Draw(PanelGui gui)
    {
        // Nothing is drawn until the world, the grounds and the raids all exist.
        if (game.World is null || clans is not { Grounds: { } grounds, Raids: { } raids })
            return;

        gui.Label("grounds");
        grounds.Data.TestFailRequests = gui.Toggle("requests fail", grounds.Data.TestFailRequests);
        grounds.Data.TestRefund = gui.Toggle("materials come back", grounds.Data.TestRefund);
        if (gui.Button("gold arrives"))
            grounds.SimulateGoldServerTick();
        if (gui.Button("tell all anew"))
            grounds.ApplyState();
        foreach (var (index, building) in grounds.Data.Buildings)
        {
            // A slot without a character, or whose character has a null or empty MemberUid, gets
            // no button, as it has no defender to clear.
            foreach (var slot in building.DefenceSlots.Where(static slot => slot.Value.Character is { MemberUid.Length: > 0 }))
            {
                if (gui.Button($"clear {index} {slot.Key}"))
                    grounds.CheatResetDefender(index, slot.Key);
            }
        }

        gui.Label("raids");
        raids.Data.TestFailRequests = gui.Toggle("raids fail", raids.Data.TestFailRequests);
        var isOver = raids.Data.MatchmakingState == (int)ClanPvPMatchmakingState.DailyLimitReached;
        // Written only when the toggle was changed, so that other matchmaking states are not
        // overwritten by merely drawing. Switching it off sets Ok and does not bring back the
        // state from before.
        if (gui.Toggle("the day's limit is reached", isOver) != isOver)
            raids.Data.MatchmakingState = (int)(isOver ? ClanPvPMatchmakingState.Ok : ClanPvPMatchmakingState.DailyLimitReached);
        _enemy = gui.Field("against", _enemy);
        using (gui.Row())
        {
            if (gui.Button("raid"))
                raids.CheatStartAssault(isRevenge: false, _enemy);
            if (gui.Button("revenge"))
                raids.CheatStartAssault(isRevenge: true, _enemy);
            if (gui.Button("new day"))
                raids.CheatRefreshDailyAssaultsCounter();
        }

        // Loops over a copy, because the buttons below may change the list of active raids.
        foreach (var raid in raids.Data.ActiveAssaults.ToList())
        {
            gui.Label($"{raid.ClanInfo?.ClanName} {raid.Id}");
            using var row = gui.Row();
            if (gui.Button("finish"))
                raids.CheatFinishAssault(raid.Id!);
            // Label and argument come from the same flag: a raid in progress offers "leave" and
            // passes false.
            if (gui.Button(raid.IsAttackInProgress ? "leave" : "enter"))
                raids.CheatSetAssaultEntered(raid.Id!, !raid.IsAttackInProgress);
            if (gui.Button("again"))
                raids.CheatResetAlreadyAttacked(raid.Id!);
        }

        _file = gui.Field("file", _file);
        using (gui.Row())
        {
            // The button is drawn first and the name tested after, so with an empty field it is
            // visible but does nothing.
            if (gui.Button("load") && _file.Length > 0)
                raids.TryLoadDataFromExteralFile(_file);
            if (gui.Button("save") && _file.Length > 0)
                raids.TrySaveDataToExteralFile(_file);
        }
    }
}
