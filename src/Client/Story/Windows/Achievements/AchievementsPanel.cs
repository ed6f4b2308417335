/*
 * Joins the achievement list, the detail view and the showcase into one dialog. The codex is the
 * hub: what is selected there fills the detail view, and a click in the showcase is passed to the
 * codex as an id. A switch refused by the detail view shakes the showcase. OnInit wires these
 * parts up, while OnShow fills the title, list and showcase from the running player's
 * achievements.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>All achievements by group, the chosen one in detail, and the showcase that other players see.</summary>
[TypeKey<DialogController>(AchievementsPanel.Id)]
public sealed class AchievementsPanel : DialogPanelController
{
    public const string Id = "achievements";

    [Authored] private Text _title;
    [Authored] private EmbeddedPanelTitleController _upgradePanel;
    [Authored] private CodexController _codexController;
    [Authored] private AchievementsSharedPanel _achievementsShared;
    [Authored] private AchievementViewPanel _viewPanel;

    private EncyclopediaDialogContext? _context;

    private AchievementsSystem Achievements => _manager.RunningPlayer.AchievementsSystem;

    /// <summary>
    /// Assigns and tests at once: a context of another type leaves the field null and is refused.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_context = context as EncyclopediaDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new EncyclopediaDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _upgradePanel.Init(_manager);
        _codexController.Init(_manager);
        _achievementsShared.Init(_manager);
        _viewPanel.Init(_manager);
        Listen(_codexController, nameof(_codexController.Selected), OnSelected);
        Listen(_achievementsShared, nameof(_achievementsShared.OnSelected), (string id) => _codexController.Select(id));
        Listen(_viewPanel, nameof(_viewPanel.AddSharedAchievementFailure), _achievementsShared.Shake);
    }

    protected override void OnDispose() => _codexController.Dispose();

    protected override void OnShow()
    {
        _title.SetLocalizedText(
            "ui_achievements_title".ToLocalized(Achievements.GetOpenedAchievementsCount(), Achievements.GetTotalAchievementsCountToView()));
        // The upgrade strip appears only if the dialog was opened with a building in its context.
        _upgradePanel.Owner.SetActive(_context?.Building is not null);
        if (_context?.Building is { } building)
            _upgradePanel.Show(_context.Location, building);
        // A group with nothing to list is left out, so a hidden group first appears when one of
        // its achievements is opened.
        _codexController.Show(
            [.. Achievements.GetAchievementsGroups().Select(CategoryOf).Where(static category => category.Items.Count > 0)]);
        // The first fill is made by hand; the listener covers changes while the dialog is open.
        _achievementsShared.UpdateState();
        ListenWhileShown(Achievements.SharedAchievements, nameof(SharedAchievements.Changed), _achievementsShared.UpdateState);
    }

    protected override void OnHide() => _codexController.Hide();

    /// <summary>
    /// The counts cover the whole group, but the items are filtered. A hidden group of 5 with 2
    /// opened passes on 2 and 5, yet lists only 2 items.
    /// </summary>
    private static CodexCategory CategoryOf(AchievementGroup group) => new(
        group.Description.Name, group.GetOpenedAchievementsCount(), group.GetAchievements().Count,
        [.. from one in @group.GetAchievements() where one.IsOpened || !@group.Description.Hidden select new AchievementCodexItem(one)]);

    private void OnSelected(ICodexItem item) => _viewPanel.UpdateState(((AchievementCodexItem)item).Achievement);
}
