using Murvel.Client.Core;
using Murvel.Client.Story;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A cell of a <see cref="PetListWidget"/>. It takes part in the list's behaviours by the further interfaces below.</summary>
public interface IPetCell
{
    /// <summary>Null for an empty cell.</summary>
    PetModel? Model { get; }

    void Init(GameManager manager);

    void Dispose();

    void SetModel(PetModel? pet);
}

public interface IPetClickableCell : IPetCell
{
    ClickPetListWidgetComponent? ClickComponent { get; set; }
}

public interface IPetSelectableCell : IPetCell
{
    void Select(bool selected);
}

public interface IPetDragDropSlot : IPetCell
{
    IPetDragDropHandler? DragDropHandler { get; set; }

    void SetHighlightDragDropTarget(bool active);

    Rect GetRectTransform();
}

public interface IPetLockableCell : IPetCell
{
    bool IsLocked { get; }

    void SetLocked(bool isLocked);
}

public interface IPetBreakableCell : IPetCell
{
    bool IsBroken { get; }

    void SetBroken(bool isBroken);
}

public interface IPetTooltipCell : IPetCell
{
    PetTooltipPetListWidgetComponent? PetTooltipComponent { get; set; }
}

public interface IPetNewBadgePetCell : IPetCell
{
    void SetNewBadge(bool isNew);
}

public interface IPetTutorialHighlightCell : IPetCell
{
    void SetTutorialHighlight(bool enable, string? localizationId, TextPosition textPosition, string? speakerIcon);
}

public interface IRecyclableHighlightPetCell : IPetCell
{
    void ShowRecycleHighlight();

    void HideRecycleHighlight();
}

/// <summary>A slot of the pocket, which holds no two pets of one species.</summary>
public interface IPocketPetCell : IPetCell;
