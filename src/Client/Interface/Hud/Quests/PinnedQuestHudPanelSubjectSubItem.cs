using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Something that an objective needs first: an item, or a murvel to catch.</summary>
public sealed class PinnedQuestHudPanelSubjectSubItem : HudPart, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _counter;

    /// <summary>What an ingredient is made of stands further in than the ingredient.</summary>
    public void SetupConditions(QuestSubjectStackCondition condition)
    {
        Show(new string(' ', 2 * Math.Max(0, condition.Source.Depth - 1)) + condition.Stack.Name.ToLocalized(), condition.Stack.Sprite);
        _counter.ShowFraction(condition.CurrentAmount, condition.NeedAmount);
    }

    public void SetupCatchPet(QuestSubjectCatchPetCondition condition)
    {
        Show("mur_quest_subject_catch_name".ToLocalized().Replace("{avatarId}", condition.AvatarNameTerm.ToLocalized()), "hudcatch");
        _counter.Value = "";
    }

    private void Show(string title, string sprite)
    {
        _title.SetLocalizedText(title);
        _icon.ShowSprite(sprite);
    }
}
