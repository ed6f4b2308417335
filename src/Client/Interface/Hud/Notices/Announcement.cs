using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>Marks a box that tells of an event for a few seconds. What can wait comes when none is on the screen.</summary>
public sealed class Announcement : ControllerBase
{
    private UiManager? _ui;

    protected override void OnEnable()
    {
        _ui = GameManager.Instance?.UiManager;
        if (_ui is not null)
            _ui.Announcements++;
    }

    protected override void OnDisable()
    {
        if (_ui is not null)
            _ui.Announcements--;
        _ui = null;
    }
}
