/*
 * Shows which item an active quest wants given to this character, with its rarity and progress.
 * Bind picks the quest subject and listens to it, and Refresh rewrites the amount on each update.
 * The subject also decides whether the sign gets time for a farewell.
 */
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What a character waits to be given, and how much of it it has.</summary>
public sealed class CharacterMarkerGiveStacksController : CharacterMarkerCustomIconController
{
    [Authored] private Image _stackIcon;
    [Authored] private Text _amountText;
    [Authored] private CellRarityController _cell;
    [Authored] private UiAnimator _animator;
    [Authored] private float _completeHideDuration = 1.5f;

    private QuestSubjectModel? _subject;

    /// <summary>
    /// Without a complete subject this gives 0, and the marker's icon controller then releases the
    /// sign without calling PlayHide.
    /// </summary>
    public override float GetHideDuration() => _subject is { IsComplete: true } ? _completeHideDuration : 0;

    public override void PlayHide() => _animator.SetTrigger("Complete");

    protected override void Bind(CharacterModel character, World world)
    {
        // Back to the first pose, since a cached object may have played this for an earlier
        // character.
        _animator.Sample("Complete", 0);
        _subject = world.QuestSystem.GetActiveQuests().SelectMany(static quest => quest.Subjects).FirstOrDefault(subject =>
            subject is { IsActive: true, Description.Objective: GiveStacksObjective wish } && wish.UseTargetId == character.AvatarId);
        var item = (_subject?.Description.Objective as GiveStacksObjective)?.Stack;
        _stackIcon.ShowSprite(item?.Sprite);
        if (item is not null)
            _cell.Setup(item.GetRarity(world.Player.BattlepassLevel));
        Listen(_subject, nameof(QuestSubjectModel.OnUpdated), (QuestSubjectModel _, bool _) => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        // Clears what a reused object may still show from its last subject.
        if (_subject is null)
            _amountText.Value = "";
        else
            _amountText.ShowFraction(_subject.GetCurrentAmount(), _subject.GetRequiredAmount());
    }
}
