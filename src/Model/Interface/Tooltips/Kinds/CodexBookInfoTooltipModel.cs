using Murvel.Model.Items;

namespace Murvel.Model.Interface;

/// <summary>An egg or pod, as the codex tells of it.</summary>
public sealed record CodexBookInfoTooltipModel(InventoryStackDescription StackDescription) : ITooltipModel
{
    public string Type => "codex_book_info";
}
