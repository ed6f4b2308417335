namespace Murvel.Client.Interface;

/// <summary>A group of a collection.</summary>
/// <param name="titleText">A term with places for the two counts.</param>
/// <param name="count">How many of them were found.</param>
public sealed class CodexCategory(string titleIcon, string titleText, int count, int allCount, IReadOnlyList<ICodexItem> items)
{
    public CodexCategory(string titleText, int count, int allCount, IReadOnlyList<ICodexItem> items)
        : this("", titleText, count, allCount, items)
    {
    }

    public string Icon => titleIcon;

    public IReadOnlyList<ICodexItem> Items => items;

    public string GetTitleText() => titleText.ToLocalized(count, allCount);
}
