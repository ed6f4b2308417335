/*
 * Shows the errands of the player's board pool as papers, and a marker while one can be taken or
 * handed in. OnAttach fetches and fills the pool, then listens to it and to the player's VIP
 * state. These events and the completion of the board lead to Refresh, which sets the marker and
 * the papers anew. Until the board is built, its own marker is held back.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Shows a paper for each errand on offer, and a marker while there is one to take or to hand in.</summary>
public sealed class QuestBoardBuildingController : CollectionBuildingController
{
    private const string QuestionMarker = "@QuestionIcon";

    [Authored] private SceneObject[] _papers;

    private QuestPoolModel? _pool;

    public override string ControllerTag => "quest_board";

    /// <summary>
    /// A finished quest from this pool whose reward is uncollected and which names no avatar to
    /// finish it with.
    /// </summary>
    private Quest? QuestionQuest => World.QuestSystem.GetActiveQuests().FirstOrDefault(quest =>
        quest is { IsComplete: true, IsRewardCollected: false, Description.FinishAvatarViewId: null or "" }
        && quest.PoolId == _pool?.Description.Id);

    /// <summary>
    /// A VIP quest counts as on offer just while VIP is active, which is why OnAttach listens for
    /// that change.
    /// </summary>
    private Quest? ExclamationQuest => _pool?.QuestBoard.FirstOrDefault(quest => !quest.IsVipLocked || World.Player.Vips.Global.IsActive);

    protected override void OnAttach()
    {
        base.OnAttach();
        _pool = World.Player.QuestPoolCollection.GetBoardPool();
        // The pool is filled before the listeners are added, so the first drawing is left to the
        // one Refresh at the end.
        _pool.PopulateQuests();
        Listen(_pool, nameof(_pool.OnChange), Refresh);
        Listen(_pool, nameof(_pool.OnQuestStatusChange), Refresh);
        Listen(World.Player.Vips.Global, nameof(VipModel.OnActiveChanged), Refresh);
        Refresh();
    }

    protected override void OnCollectionIsCompleted()
    {
        base.OnCollectionIsCompleted();
        Refresh();
    }

    /// <summary>
    /// A marker from the base goes first. The board adds its own when it has a pool, has no
    /// unfinished collection, and has a quest to hand in or take.
    /// </summary>
    protected override string? GetMarkerKey() =>
        base.GetMarkerKey()
        ?? (_pool is not null && Building.Collection is not { IsCompleted: false } && (QuestionQuest ?? ExclamationQuest) is not null
            ? QuestionMarker
            : null);

    protected override string? GetMarkerSprite(string? markerKey)
    {
        if (markerKey != QuestionMarker || (ExclamationQuest ?? QuestionQuest) is not { } quest)
            return null;

        var id = quest.Description.GetMarkerId(isQuestion: QuestionQuest is not null, isTracking: World.BattlepassSystem.PinnedTask.Quest == quest);
        return World.References.CharacterMarkerViews[id].Icon;
    }

    private void Refresh()
    {
        SetMarker();
        var count = _pool?.QuestBoard.Count() ?? 0;
        // Three quests on five papers show the first three; seven quests show all five. VIP-locked
        // quests are counted too.
        for (var i = 0; i < _papers.Length; i++)
            _papers[i].SetActive(i < count);
    }
}
