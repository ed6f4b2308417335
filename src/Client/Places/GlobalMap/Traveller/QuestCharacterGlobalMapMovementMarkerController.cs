/*
 * Sets up a marker that follows a point, and hides it until Show is called; Hide also stops the
 * following. Init has to come before GetTooltipModel, which needs the world from _manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Marks a quest's character on the way. Like its <see cref="QuestCharacterGlobalMapMovementController"/> it stays hidden.</summary>
public sealed class QuestCharacterGlobalMapMovementMarkerController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private FollowPoint _follow;

    private GameManager _manager = null!;

    public void Init(GameManager manager, Camera camera)
    {
        _manager = manager;
        _follow.Init(camera);
        // _follow is set up first, because Hide calls Stop on it.
        Hide();
    }

    public void Show() => Owner.SetActive(true);

    public void Hide()
    {
        Owner.SetActive(false);
        _follow.Stop();
    }

    public ITooltipModel GetTooltipModel() => TooltipModel.BuildFromText("", "", _manager.RunningWorld);
}
