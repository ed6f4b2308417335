/*
 * Shows a location's resources and threat as rows of icons and its special remarks as lines of
 * text. Setup hides the whole block when the caller disables it or the location has no stats;
 * otherwise it fills one row for each stat key and then the remarks that apply now. Init must run
 * first, as the player and the content views come from the manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>How much a place has of each resource, how dangerous it is, and what is special about it.</summary>
public sealed class LocationStatsController : ControllerBase
{
    [Authored] private Image[] _threat;
    [Authored] private Image[] _wood;
    [Authored] private Image[] _stone;
    [Authored] private Image[] _metal;
    [Authored] private Image[] _loot;
    [Authored] private Image[] _fiber;
    [Authored] private Text _specialLabel;
    [Authored] private SceneObject _specialStatsGo;
    [Authored] private Text[] _specialStats;

    private GameManager _manager = null!;

    private World World => _manager.RunningWorld;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _specialLabel.Term = "ui_go_to_dialog_special_label";
    }

    public void Setup(GlobalMapLocationDescription description, bool isEnabled)
    {
        Owner.SetActive(isEnabled && description.Stats.Count > 0);
        if (!Owner.ActiveSelf)
            return;

        Show(description, "threat", _threat);
        Show(description, "wood", _wood);
        Show(description, "stone", _stone);
        // The key differs from the field here: the metal icons are filled from the stat "ore".
        Show(description, "ore", _metal);
        Show(description, "loot", _loot);
        Show(description, "fiber", _fiber);
        // A remark without a requirement counts as met; the others are checked against the player
        // and the world at this moment.
        var remarks = description.SpecialStats.Where(stat => stat.Requirement?.Check(World.Player, World) ?? true).ToList();
        _specialLabel.Owner.SetActive(remarks.Count > 0);
        _specialStatsGo.SetActive(remarks.Count > 0);
        // The number of text slots is fixed. With three slots, two remarks leave the third hidden,
        // and of four remarks the last isn't shown.
        for (var i = 0; i < _specialStats.Length; i++)
        {
            _specialStats[i].Owner.SetActive(i < remarks.Count);
            if (i < remarks.Count)
                _specialStats[i].Term = remarks[i].Text;
        }
    }

    private void Show(GlobalMapLocationDescription description, string stat, Image[] icons)
    {
        if (!description.Stats.TryGetValue(stat, out var views))
            return;
        for (var i = 0; i < icons.Length; i++)
        {
            // Icon i takes view i. With five icons and three views, the last two icons get no view
            // and alpha 0, so they are transparent but not deactivated; views beyond the last icon
            // are left out.
            var view = i < views.Count ? World.References.ContentViews[views[i]] : null;
            if (view is not null)
                icons[i].SetSprite(view.Sprite);
            icons[i].SetAlpha(view?.Alpha ?? 0);
        }
    }
}
