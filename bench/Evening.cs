using Brindlecourt.Engine;

namespace Brindlecourt.Bench;

/// <summary>
/// Two hours of play in a wide window, as fast as the machine can: tray after tray is played, with a look at home and into another room
/// between them. Nothing may pile up.
/// </summary>
internal static class Evening
{
    private const int Minutes = 120;
    private const int MinutesBetweenLooks = 20;
    private const int FirstStage = 31;
    private const int Stages = 150;
    private const double GoalMegabytes = 40;

    public static IEnumerable<Result> Measure()
    {
        using var game = new Session(Tour.UsualDay, Session.Laptop);
        Session.SkipTo(MasterDataAccessor.StoryConditionMaster.InfoList[^1].StoryKey);
        game.Do("wait TapToStart", "wait 1", "tap TapToStart", "wait PuzzleButton", "dismiss all");
        var (rooms, first, played) = (MasterDataAccessor.RoomMaster.InfoList, 0.0, 0);
        for (var minutes = MinutesBetweenLooks; minutes <= Minutes; minutes += MinutesBetweenLooks)
        {
            while (Time.ScreenNow < minutes * 60)
            {
                game.Do($"stage {FirstStage + (played % Stages)}", "wait PuzzleStartProductionUI", "wait 3", "dismiss all", "play");
                SceneNavigator.Instance.Change(SceneName.MyRoom);
                game.Do("wait 2", "dismiss all");
                Memory.Enter(game, rooms[played++ % rooms.Count].RoomKey);
            }

            var now = Environment.WorkingSet / 1e6;
            first = first == 0 ? now : first;
            yield return new Result($"Memory after {minutes} minutes of play", $"{now:0} MB", $"at most +{GoalMegabytes} MB", now - first <= GoalMegabytes,
                $"{played} trays; {Memory.Holdings(game)}");
        }
    }
}
