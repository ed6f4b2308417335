using System.Xml.Linq;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public sealed class WorldMapCheckTests
{
    [Fact]
    public void PointsAndPlacesBelongTogether()
    {
        const string Scene = """
            <Object>
              <Use template="worldmap/Point" place="home"/>
              <Use template="worldmap/Point" place="feild"/>
              <Use template="worldmap/Point" place="home"/>
              <Use template="worldmap/Point" place="wagon"/>
            </Object>
            """;
        Assert.Equal(
            [
                "content/scenes/global_map.xml(4,4): there is a point 'home' already",
                "content/scenes/global_map.xml(3,4): the point 'feild' has no place in global_map_locations",
                "content/scenes/global_map.xml(1,2): the world map has no point for 'field'",
            ],
            WorldMapCheck.Check(XDocument.Parse(Scene, LoadOptions.SetLineInfo), ["home", "field"])
                .Select(static problem => $"{problem.Place}: {problem.Message}"));
    }
}
