namespace Murvel.Client.Art.Nature;

/// <summary>Gives a piece of decor the colours of its valley, and one of several shapes, which depends on its place.</summary>
public sealed class SeasonalLook : IsolatedPropsLogic
{
    [Authored] private MeshRenderer _renderer;
    [Authored] private string _look = "";
    [Authored] private int _variants = 1;

    protected override void OnInit(GameManager manager, BattleController battle)
    {
        var season = battle.Location.Description.ConstProperties.GetValueOrDefault("season", nameof(Season.Thaw));
        var seed = (int)MathF.Abs(Vector3.Dot(Transform.Position, new Vector3(7.13f, 0, 13.71f))) % _variants;
        _renderer.Mesh = Stage.Assets.Load<Mesh>($"mesh/nature({_look}, {seed}, {season})");
    }
}
