/*
 * The window joins parts that don't know each other: it subscribes to their events at the start
 * and then fills the first view. A purchase goes from a chosen row to the dialog and comes back
 * through `Bought` to `Buy`, where the money changes. As the filter depends on the money, buying
 * also searches again.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>A window with one of everything that the interface offers, to look at and to try out.</summary>
public sealed class TradingPost : Component
{
    private const int WareCount = 1000;
    private const int FirstMoney = 150;

    [Authored] private List<Toggle> _tabs = [];
    [Authored] private List<SceneObject> _pages = [];
    [Authored] private KeyNavigation _keys;
    [Authored] private InputField _search;
    [Authored] private Toggle _affordable;
    [Authored] private WareList _wares;
    [Authored] private Text _found;
    [Authored] private Text _coins;
    [Authored] private Bag _bag;
    [Authored] private ModelPreview _preview;
    [Authored] private Text _looked;
    [Authored] private BuyDialog _dialog;

    private readonly Ware[] _all = Ware.MakeMany(WareCount);
    private int _money = FirstMoney;

    public int Money => _money;

    protected override void OnStart()
    {
        // Tabs and pages belong together by index, so `_pages` must be at least as long as
        // `_tabs`.
        foreach (var (i, tab) in _tabs.Index())
            tab.Changed += isOn => _pages[i].SetActive(isOn);
        // The handlers are attached by now, so turning the tab on can show its page.
        _tabs[0].IsOn = true;
        _search.Changed += _ => Search();
        _affordable.Changed += _ => Search();
        // The money is read when a ware is chosen, not when this is set up.
        _wares.Chosen += ware => _dialog.Open(ware, ware.Price <= _money);
        _dialog.Bought += Buy;
        _bag.Looked += Look;
        _keys.Cancelled += Back;
        // These are indices into the generated wares: 3 is "Plain sword no. 4" and 11 is "Sturdy
        // pickaxe no. 12".
        foreach (var number in (int[])[3, 5, 8, 0, 11])
            _bag.Add(_all[number]);
        Search();
        Look(_all[3]);
        ShowMoney();
    }

    private void Search()
    {
        var found = Array.FindAll(_all, ware => ware.Name.Contains(_search.Value, StringComparison.OrdinalIgnoreCase)
            && (!_affordable.IsOn || ware.Price <= _money));
        _found.Value = $"{found.Length} wares";
        _wares.Show(found);
    }

    private void Look(Ware ware)
    {
        _looked.Value = ware.Name;
        _preview.Show(ware.Mesh);
    }

    private void Buy(Ware ware)
    {
        // With a full bag the purchase ends here and costs nothing.
        if (!_bag.Add(ware))
            return;
        _money -= ware.Price;
        ShowMoney();
        Search();
        Look(ware);
    }

    private void ShowMoney()
    {
        // The longest `int` takes 11 characters, so 12 are enough, and no string is made.
        Span<char> digits = stackalloc char[12];
        _money.TryFormat(digits, out var length);
        _coins.SetText(digits[..length]);
    }

    private void Back()
    {
        if (_dialog.IsOpen)
            _dialog.Close();
    }
}
