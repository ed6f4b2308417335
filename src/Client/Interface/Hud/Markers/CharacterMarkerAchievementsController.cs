/*
 * Shows a character's achievements as icons and hides the whole object when there are none. Both
 * the character's event and a change of the marker's visibility end in UpdateState, which reads
 * the list afresh.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The achievements that another player shows off.</summary>
public sealed class CharacterMarkerAchievementsController : CharacterMarkerPart, ICharacterEventSpecAchievements
{
    [Authored] private AchievementIconsController _icons;

    public void ReceiveUpdateState() => UpdateState();

    protected override void OnInit()
    {
        _icons.Init(Manager);
        Model.EventDispatcher.Register(this);
    }

    protected override void OnDispose()
    {
        // Leaves the dispatcher of this character before the marker is lent to another one.
        Model.EventDispatcher.Unregister(this);
        _icons.Dispose();
    }

    protected override void UpdateState()
    {
        var shown = Model.NetworkModel.Achievements;
        Owner.SetActive(IsVisible && shown.Count > 0);
        _icons.Setup(shown.Select(static one => (one.AchievementId ?? "", one.Stage)));
    }
}
