/*
 * Builds the view of an article from its list of components by copying prefabs into _content.
 * Text, links and icons gather in _run until something else comes; EndBlock then makes one text
 * block of them. Drawings in a row gather in _drawings in the same way, until EndDrawings shows
 * the row. Init has to come before RenderArticle, because pictures need the manager. Each
 * rendering first removes the blocks of the one before, which are noted in _made.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Lays an article out: paragraphs, headers, pictures and tables, one below the other.</summary>
public sealed class Brk_ZendeskArticleRender : ControllerBase
{
    /// <summary>How the addresses of pictures begin that the game draws by itself.</summary>
    private const string Drawing = "picture/";

    [Authored] private SceneObject _content;
    [Authored] private Brk_ZendeskTextPic _textPrefab;
    [Authored] private Brk_ZendeskTextPic _headerPrefab;
    [Authored] private Brk_ZendeskTextPic _cellPrefab;
    [Authored] private Brk_ZendeskImageComponent _imagePrefab;
    [Authored] private SceneObject _drawingsPrefab;
    [Authored] private Image _drawingPrefab;
    [Authored] private SceneObject _tablePrefab;
    [Authored] private SceneObject _rowPrefab;
    [Authored] private SceneObject _dividerPrefab;

    /// <summary>
    /// The blocks that stand directly in _content, for ClearArticleView to destroy.
    /// </summary>
    private readonly List<SceneObject> _made = [];
    /// <summary>
    /// The parts of the paragraph, header or cell that is being gathered. EndBlock empties it, so
    /// that nothing runs over into the next block.
    /// </summary>
    private readonly List<Brk_ZendeskHtmlComponent> _run = [];
    private GameManager _manager = null!;
    /// <summary>
    /// The row that takes the next drawing, or null if that one has to begin a new row.
    /// </summary>
    private SceneObject? _drawings;
    private Action<string> _onLink = static _ => { };

    /// <param name="onLink">Receives the addresses of clicked links, as the article has them.</param>
    public void Init(GameManager manager, Action<string> onLink) => (_manager, _onLink) = (manager, onLink);

    /// <param name="pictures">The address from which relative ones are counted.</param>
    public void RenderArticle(IReadOnlyList<Brk_ZendeskHtmlComponent> components, string pictures)
    {
        ClearArticleView();
        foreach (var component in components)
        {
            var isDrawing = component.Source.StartsWith(Drawing, StringComparison.Ordinal);
            // Anything but a drawing ends the open row, so drawings with a text between them stand
            // in two rows.
            if (!isDrawing)
                EndDrawings();
            switch (component.Type)
            {
                case ZendeskHtmlComponentType.TEXT or ZendeskHtmlComponentType.LINK or ZendeskHtmlComponentType.ICON:
                    _run.Add(component);
                    break;
                case ZendeskHtmlComponentType.HEADER:
                    // The text gathered so far becomes a block of its own first; otherwise it
                    // would be shown with the header's prefab.
                    Flush();
                    _run.Add(component);
                    EndBlock(_headerPrefab, _content);
                    break;
                case ZendeskHtmlComponentType.IMAGE when isDrawing:
                    Flush();
                    ShowDrawing(component.Source);
                    break;
                case ZendeskHtmlComponentType.IMAGE:
                    Flush();
                    ShowPicture(component, pictures);
                    break;
                case ZendeskHtmlComponentType.TABLE:
                    Flush();
                    ShowTable(component);
                    break;
                // Other types show nothing themselves but end the paragraph.
                default:
                    Flush();
                    break;
            }
        }

        // No component follows that would end the last row or paragraph, so both are ended here.
        EndDrawings();
        Flush();
    }

    public void ClearArticleView()
    {
        _run.Clear();
        _made.ForEach(static made => made.Destroy());
        _made.Clear();
    }

    private void Flush()
    {
        if (_run.Count > 0)
            EndBlock(_textPrefab, _content);
    }

    private void EndBlock(Brk_ZendeskTextPic prefab, SceneObject parent)
    {
        var block = prefab.Copy(parent);
        block.Owner.SetActive(true);
        // Has to come before _run is cleared, since the block's text is made from it.
        block.Init(Brk_ZendeskHtmlHandler.HandleHtmlComponents(_run, Stage.Ui.Theme.Color("accent")), _onLink);
        _run.Clear();
        // A cell has a row as its parent and isn't noted; its table is.
        if (parent == _content)
            _made.Add(block.Owner);
    }

    /// <summary>Those that follow each other stand side by side.</summary>
    private void ShowDrawing(string address)
    {
        if (_drawings is null)
            _made.Add(_drawings = _drawingsPrefab.Copy(_content));
        var drawing = _drawingPrefab.Copy(_drawings);
        drawing.Sprite = Stage.Assets.GetSprite(address);
        // A drawing without a sprite stays hidden, while its row is kept.
        drawing.Owner.SetActive(drawing.Sprite is not null);
    }

    /// <summary>The row turns them round for some languages, so it needs all of them.</summary>
    private void EndDrawings()
    {
        _drawings?.SetActive(true);
        _drawings = null;
    }

    private void ShowPicture(Brk_ZendeskHtmlComponent component, string pictures)
    {
        // The base has to be an absolute address, or the Uri constructor throws. Its last slash
        // counts: from the path /a/b/ the source c.png leads to /a/b/c.png, but from /a/b to
        // /a/c.png. A source that is absolute itself replaces the base. Addresses that aren't http
        // or https are left out.
        if (!Uri.TryCreate(new Uri(pictures), component.Source, out var address) || address.Scheme is not ("http" or "https"))
            return;
        var picture = _imagePrefab.Copy(_content);
        picture.Owner.SetActive(true);
        // The picture gets the width that _content has at this moment.
        picture.Init(_manager, address.AbsoluteUri, ((Rect)_content.Transform).Size.X, component.Link, _onLink);
        _made.Add(picture.Owner);
    }

    private void ShowTable(Brk_ZendeskHtmlComponent component)
    {
        var table = _tablePrefab.Copy(_content);
        table.SetActive(true);
        _made.Add(table);
        foreach (var line in component.Children)
        {
            if (line.Type == ZendeskHtmlComponentType.ROWBREAK)
            {
                _dividerPrefab.Copy(table).SetActive(true);
                continue;
            }

            var row = _rowPrefab.Copy(table);
            foreach (var part in line.Children)
            {
                // The break comes after its cell: text, break, break gives one filled cell and one
                // empty one. Parts without a break after them stay in _run.
                if (part.Type == ZendeskHtmlComponentType.COLUMNBREAK)
                    EndBlock(_cellPrefab, row); // An empty cell takes its room, too.
                else
                    _run.Add(part);
            }

            row.SetActive(true); // It turns its cells round for some languages, so it needs them all.
        }
    }
}
