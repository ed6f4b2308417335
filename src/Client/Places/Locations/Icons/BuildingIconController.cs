using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>An icon, with or without a text, that floats over something in the scene.</summary>
public sealed class BuildingIconController : PoolItemController
{
    public const string WithTimer = "@BuildingIconWithTimer";
    public const string Exclamation = "@ExclamationIcon";

    [Authored] private SceneObject _root;
    [Authored] private FollowUi _followUi;
    [Authored] private Image _image;
    [Authored] private Text? _text;
    [Authored] private SceneObject? _textRoot;
    [Authored] private SceneObject? _warning;

    /// <summary>Borrows a hidden icon from the cache; disposing gives it back.</summary>
    /// <param name="yOffset">Metres above the target.</param>
    public static BuildingIconController? Take(BattleController battle, string address, Transform target, float yOffset)
    {
        var ui = battle.BattleUiController.Container;
        var icon = battle.Manager.CacheManager.TakeByPath<BuildingIconController>(address, ui.HudCanvas.Owner);
        icon?.Init(battle.Manager, ui.MainCamera, target, yOffset);
        return icon;
    }

    public void Init(GameManager manager, Camera camera, Transform target, float yOffset)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
        _followUi.Follow(target, Vector3.UnitY * yOffset, _root);
    }

    public void SetVisible(bool visible) => _root.SetActive(visible);

    public void SetSprite(string? spriteId) => _image.ShowSprite(spriteId);

    /// <param name="text">Translated already.</param>
    public void SetText(string text)
    {
        _text?.SetLocalizedText(text);
        _textRoot?.SetActive(text.Length > 0);
    }

    /// <param name="isFull">Turns icon and text red.</param>
    /// <param name="isWarning">Puts a sign of hunger beside them.</param>
    public void SetAlarm(bool isFull, bool isWarning)
    {
        _image.Color = isFull ? ItemColors.Worse : Color.White;
        _text?.Color = isFull ? ItemColors.Worse : Stage.Ui.Theme.Color("ink");
        _warning?.SetActive(isWarning);
    }

    public override void Prepare()
    {
        _followUi.Stop();
        SetVisible(false);
    }
}
