using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>Game two: what the player is shown whenever the camera goes its own way, one sheet of pictures for each time.</summary>
internal sealed class ScriptedCameras(string folder, Func<TextureData> takePicture)
{
    /// <summary>Steps between two pictures, and the most that a sheet shows.</summary>
    private const int Every = 20, Most = 9;

    private readonly List<TextureData> pictures = [];
    private string shown = "";
    private int since, place;

    public void Look(int step)
    {
        string now = Name();
        if (now != shown) Finish();
        if (now == "") return;
        if (shown == "") (since, place) = (step, GameController.Heros_Progression);
        shown = now;
        if ((step - since) % Every == 0) pictures.Add(takePicture());
    }

    /// <summary>A shot that lasts long is shown from beginning to end all the same.</summary>
    public void Finish()
    {
        if (pictures.Count > 0)
        {
            var some = pictures;
            if (pictures.Count > Most) some = [.. Enumerable.Range(0, Most).Select(i => pictures[i * (pictures.Count - 1) / (Most - 1)])];
            Directory.CreateDirectory(folder);
            string file = Path.Combine(folder, $"{since:00000}-at{place:000}-{shown}.png");
            PictureMaker.Save(ContactSheet.Of(some), file);
            Console.WriteLine($"{pictures.Count * Every / 60f,5:F1} s  {file}");
        }
        pictures.Clear();
        shown = "";
    }

    private string Name()
    {
        if (GameController.ThePhaseGame != GameController.PHASE_GAME.PHASE_game || GameController.TheHeroScript is not { } robot) return "";
        var camera = GameController.TheCameraScript;
        string state = robot.PlayerState.ToString().Replace("ETAT_ROBOT_", "").ToLowerInvariant();
        // Its caption goes before the camera is back.
        if (camera.JumpInProgress)
        {
            return shown.StartsWith("shot") && GameController.PresentationSpriteText < 0
                ? shown
                : $"shot{GameController.PresentationSpriteText}";
        }
        if (camera.CameraMode == CameraScript.Cinema) return state;
        if (camera.CameraMode == CameraScript.PassingBy) return $"beside-{state}";
        return GameController.Heros_Draw_Overlay ? "" : $"watching-{state}";
    }
}
