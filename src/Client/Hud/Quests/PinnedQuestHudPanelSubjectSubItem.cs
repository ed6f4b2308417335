/*
 * Fills one line below a pinned objective with a title, an icon, a counter and an indent. Each
 * Setup method turns its kind of need into finished text and a sprite, passes them to Show and
 * then sets the counter itself.
 */
namespace Murvel.Client.Hud.Quests;

/// <summary>Something that an objective needs first: an item, a pet or its workplace.</summary>
public sealed class PinnedQuestHudPanelSubjectSubItem : HudPart, IInstantiableUiElement
{
    /// <summary>Canvas units by which the ingredients of an item stand further in.</summary>
    private const float Indent = 16;

    [Authored] private LayoutElement _indent;
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _counter;

    public void SetupConditions(QuestSubjectStackCondition condition)
    {
        // Depths 0 and 1 both stand flush; the indent starts at depth 2 with 16 units and reaches
        // 32 at depth 3.
        Show(condition.Stack.Name.ToLocalized(), condition.Stack.Sprite, Math.Max(0, condition.Source.Depth - 1));
        _counter.ShowFraction(condition.CurrentAmount, condition.NeedAmount);
    }

    public void SetupCatchPet(QuestSubjectCatchPetCondition condition)
    {
        // The translated text must keep the {avatarId} token, or the name of the pet is lost.
        var title = "mur_quest_subject_catch_name".ToLocalized().Replace("{avatarId}", condition.AvatarNameTerm.ToLocalized());
        Show(condition.HabitatTerm is { } habitat ? $"{title}: {habitat.ToLocalized()}" : title, "hudcatch", 0);
        // Emptied so that a line which showed a stack before doesn't keep its fraction.
        _counter.Value = "";
    }

    public void SetupBuilding(BuildingDescription building)
    {
        Show("task_build".ToLocalized().Replace("{furnitureId}", building.View.Name.ToLocalized()), building.View.Sprite, 0);
        _counter.Value = "";
    }

    /// <summary>
    /// Expects a title that is already translated and put together.
    /// </summary>
    private void Show(string title, string sprite, int depth)
    {
        _title.SetLocalizedText(title);
        _icon.ShowSprite(sprite);
        _indent.Width = new LayoutSize(depth * Indent, depth * Indent, 0);
    }
}
