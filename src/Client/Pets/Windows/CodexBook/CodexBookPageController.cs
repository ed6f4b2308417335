using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>One page of the codex.</summary>
public sealed class CodexBookPageController : HudPart
{
    [Authored] private GridLayout _itemsRoot;
    [Authored] private CodexBookItemController _itemPrefab;

    /// <summary>Where the page is bound: 0 on its left edge, 1 on its right.</summary>
    [Authored] private float _spine;

    private InstantiableUiList<CodexBookItemController> _items = null!;

    /// <summary>Null for a page beyond the last.</summary>
    public void SetRecords(List<CodexRecordDescription>? records) =>
        _items.Fill(records?.OfType<PetCodexRecordDescription>() ?? [], static (item, record) => item.Setup(record));

    public TutorialUiHighlight? GetTutorialHighlight(CodexRecordDescription record) =>
        _items.FirstOrDefault(item => item.Owner.ActiveSelf && item.CodexRecord == record)?.TutorialUiHighlight;

    /// <param name="share">0 lies flat, 1 stands on its spine.</param>
    public void Lift(float share) =>
        Transform.LocalScale = new Vector3(Math.Max(0.01f, MathF.Cos(share * MathF.PI / 2)), 1 + 0.04f * share, 1);

    protected override void OnInit()
    {
        ((Rect)Transform).MovePivot(new Vector2(_spine, 0.5f));
        _itemsRoot.Columns = References.CodexBook.ColumnsPerPage;
        _items = new(_itemPrefab, _itemsRoot.Owner, Manager);
    }

    protected override void OnDispose() => _items.Dispose();
}
