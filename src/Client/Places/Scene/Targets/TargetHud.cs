using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>
/// The name and the icon that float over a targeted building. During an attack on the base a lock takes the icon's place.
/// </summary>
public sealed class TargetHud : PoolItemController
{
    [Authored] private FollowUi _followUi;
    [Authored] private Text _titleText;
    [Authored] private Image _icon;
    [Authored] private Image _locked;

    /// <summary>The cap of the use key, which does nothing here during an attack.</summary>
    [Authored] private SceneObject _key;

    public void Init(GameManager manager, Camera camera)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
    }

    /// <param name="text">Translated already.</param>
    /// <param name="icon">May be empty.</param>
    /// <param name="followObject">What it floats over.</param>
    /// <param name="offset">Metres above that.</param>
    public void Setup(string text, string icon, Transform followObject, float offset)
    {
        _followUi.Follow(followObject, Vector3.UnitY * offset);
        _titleText.SetLocalizedText(text);
        _icon.Sprite = Stage.Assets.GetSprite(icon);
        UpdateIconVisibility();
    }

    public override void Prepare() => _followUi.Stop();

    // Cheaper than listening to the invasion: the label is taken and given back at every few steps of a walk.
    protected override void OnUpdate() => UpdateIconVisibility();

    private void UpdateIconVisibility()
    {
        var isLocked = Manager?.Player is { Invasion.IsUnderAttack: true };
        _icon.Owner.SetActive(_icon.Sprite is not null && !isLocked);
        _locked.Owner.SetActive(_icon.Sprite is not null && isLocked);
        _key.SetActive(!isLocked);
    }
}
