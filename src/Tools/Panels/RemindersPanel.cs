/*
 * Lists the reminders whose Check holds at the moment, both the game's own and some spare kinds
 * built here. Draw fills _due through Look when it is null and reuses it on later passes, so Check
 * and the getters run once per look and not on each pass. A button empties the list to force a new
 * look.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;

namespace Murvel.Tools.Panels;

/// <summary>
/// What the game would remind its player of if they left now, with some kinds that the game does without. A click shows one on the desktop.
/// </summary>
public sealed class RemindersPanel(GameManager game) : IDebugPanel
{
    /// <summary>
    /// Null means that a look is due. The delays are those at the time of the look and do not count
    /// down on screen.
    /// </summary>
    private List<(string Id, TimeSpan Delay, string Title, string Text)>? _due;

    public string Name => "reminders";

    public void Draw(PanelGui gui)
    {
        if (game is not { LoadCompleted: true, World: not null })
            return;
        if (gui.Button("look again"))
            _due = null;
        _due ??= Look();
        foreach (var (id, delay, title, text) in _due)
        {
            // Days come first, so 26 hours, 3 minutes and 4 seconds read as 1.02:03:04.
            if (gui.Line($@"{id} in {delay:d\.hh\:mm\:ss}"))
                game.Settings.Desktop.Show(title, text, static () => { });
            gui.Label($"{title}: {text}");
        }
    }

    private List<(string Id, TimeSpan Delay, string Title, string Text)> Look() =>
    [
        .. game.Reminders.Notifications.Concat(MakeSpare()).Where(static notification => notification.Check())
            .Select(static notification => (notification.Id, notification.GetDelay(), notification.GetTitle(), notification.GetText())),
    ];

    /// <summary>
    /// Built anew for each look and joined to the game's list for that look; nothing here adds them
    /// to game.Reminders. Six of the seven share the incubator's texts, and the energy one has its
    /// own.
    /// </summary>
    private Notification[] MakeSpare()
    {
        const string done = "push_notification_incubator_1_title", workbench = "push_notification_incubator_1_text";
        const string rested = "push_energy_full_title", energy = "push_energy_full_text";
        return
        [
            new EnergyRecoveryNotification("energy_recovery", game, rested, energy),
            new MapWalkNotification("map_walk", game, done, workbench),
            new FieldGrowthCompleteNotification("field_growth_complete", game, done, workbench),
            new ShedCapacityNotification("shed_capacity", game, done, workbench),
            new ShedFeederNotification("shed_feeder", game, done, workbench),
            new SpiritCaveCooldownNotification("spirit_cave_cooldown", game, done, workbench),
            new CanyonCooldownNotification("canyon_cooldown", game, done, workbench),
        ];
    }
}
