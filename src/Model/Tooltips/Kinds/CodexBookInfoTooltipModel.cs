namespace Murvel.Model.Tooltips.Kinds;

/// <summary>An egg or pod, as the codex tells of it.</summary>
public sealed record CodexBookInfoTooltipModel(InventoryStackDescription StackDescription) : ITooltipModel
{
    public string Type => "codex_book_info";
}
