/*
 * Lists the buffs that are running when the HUD starts and lets each one drop out by itself. The
 * controller picks them once in OnInit, so a buff that begins later isn't added; each item then
 * checks its own end in OnUpdate and works out the time left whenever its tooltip is asked for.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The buffs that the design data grants to all players until a date.</summary>
public sealed class BuffsUiController : HudPart
{
    [Authored] private BuffItemUiController _itemPrefab;

    private InstantiableUiList<BuffItemUiController>? _items;

    protected override void OnInit()
    {
        var running = World.Tutorial.IsInsideTutorialLocation
            ? []
            : References.BuffDescriptions.Values.Where(buff => buff.IsRunning(Now)).ToList();
        _items = new(_itemPrefab, Owner, Manager);
        _items.Fill(running, static (item, buff) => item.Setup(buff));
        // Decided once, so the panel stays wanted even after its last item has hidden itself.
        SetWanted(running.Count > 0);
    }

    protected override void OnDispose() => _items?.Dispose();
}

/// <summary>One buff; it goes when its time is over.</summary>
public sealed class BuffItemUiController : HudPart, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _image;

    private BuffDescription? _description;

    public void Setup(BuffDescription description)
    {
        _description = description;
        _image.Sprite = SpriteOf(description.Image);
    }

    public ITooltipModel? GetTooltipModel() => _description is not { } buff ? null
        : TooltipModel.BuildFromText(buff.Name.ToLocalized(),
            buff.Description.ToLocalized(TextHelper.ParsTime(buff.EndTs - Now, false)), World);

    protected override void OnUpdate()
    {
        // Without a description this gives null, not false, so an item before Setup is left alone.
        if (IsInited && _description?.IsRunning(Now) == false)
            Owner.SetActive(false);
    }
}
