/*
 * Checks that a view without a template can still be opened from a draft, which is derived from
 * the view's authored fields. The component classes below supply those fields, so their names and
 * types decide the text in Written. The test compares that text, binds a dialog from the draft,
 * and then puts a real file in its place.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Tests.Templates;

public sealed class DraftTests
{
    /// <summary>
    /// Ids are the field names without the underscore, and the order isn't that of the fields:
    /// title comes first though it is declared last. _backgroundButton has no element here, yet
    /// IsBound wants it, so building the template has to supply it.
    /// </summary>
    private const string Written = """
        <Modal view="TradeDialog" gap="16">
          <Text id="title" text="Title" size="34" bold="true" />
          <Image id="icon" size="72 72" color="#5a4c3e" />
          <Scroll grow="1">
            <Column id="offersRoot" gap="8" />
          </Scroll>
          <Row gap="8">
            <Repeat count="3">
              <Use id="cells" template="pieces/TradeCell" />
            </Repeat>
          </Row>
          <Row gap="16">
            <Button id="buyNowButton" text="Buy now" />
          </Row>
          <Template id="offerPrefab">
            <Column view="TradeOffer" gap="8">
              <Text id="price" text="Price" />
            </Column>
          </Template>
        </Modal>
        """;

    [Fact]
    public void AViewWithoutATemplateOpensAsADraftThatBindsAllItsFields()
    {
        using var content = new TemplateFolder(("pieces/TradeCell", """<Box view="TradeCell"/>"""));
        // The raw string has the line endings of this source file, so both sides are brought to
        // the same ones.
        Assert.Equal(Written.ReplaceLineEndings(), content.Stage.Assets.WriteDraft("TradeDialog")?.ReplaceLineEndings());

        var dialog = content.Make("windows/TradeDialog").Get<TradeDialog>()!;
        Assert.Empty(content.Log);
        Assert.Equal(["windows/TradeDialog"], content.Stage.Assets.Drafts);
        Assert.True(dialog.IsBound);

        content.Write("windows/TradeDialog", Written.Replace("Buy now", "Take it"));
        // Follows the write, so that the next Make finds the file and the address no longer counts
        // as a draft.
        content.Stage.Assets.Forget();
        Assert.NotNull(content.Make("windows/TradeDialog"));
        Assert.Empty(content.Stage.Assets.Drafts);
    }
}

public sealed class TradeDialog : Component
{
    [Authored] private Button _buyNowButton;
    [Authored] private Button _backgroundButton;
    [Authored] private Image _icon;
    [Authored] private SceneObject _offersRoot;
    [Authored] private TradeOffer _offerPrefab;
    [Authored] private TradeCell[] _cells = [];
    [Authored] private Text _title;

    /// <summary>
    /// Three cells match the count of the Repeat. Price is reached through the offer, so the
    /// pattern's own view must be bound as well.
    /// </summary>
    public bool IsBound => _buyNowButton.Alive() && _backgroundButton.Alive() && _icon.Alive() && _title.Alive()
        && _offersRoot.Alive() && _offerPrefab.Price.Alive() && _cells.Length == 3;
}

public sealed class TradeOffer : Component
{
    [Authored] private Text _price;

    public Text Price => _price;
}

public sealed class TradeCell : Component;
