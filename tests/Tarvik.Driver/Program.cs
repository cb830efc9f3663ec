/*
 * Picks a command by the first argument and hands what follows to the class that carries it out;
 * what that class returns becomes the exit code. For run and play the options are read here, while
 * bench, duel and film get their arguments raw. A failure that comes from the input, the content
 * or the disk arrives here as an exception and is told by its message alone.
 */
using System.Runtime.InteropServices;
using Tarvik;
using Tarvik.Driver;
using Tarvik.Engine;

// The text is only printed and decides nothing: a new command needs a case in the switch below as
// well as its lines here. Being a raw string, it takes quotes as they stand, and the indentation
// of its closing quotes is cut from each line.
const string Usage = """
    Runs the games without a window, to look at them and to measure them.

      run SCENE [options]      runs a scene, by its name: logo, front-end, tarvik1, tarvik2
        --level N              goes straight into that level. Game one: 0 city, 1 forest, 2 sanctuary, 3 canyon, 4 sea, 5 fortress;
                               game two: 10 city, 20 ice, 30 desert, 40 volcano, 50 glass sea, and 0 to 3 in space between them
        --from PERCENT         lets the robot start farther down the course; in game one 84 is shortly before most bosses, in game
                               two it is the last checkpoint before that place
        --phase NAME           goes to another phase first, such as PHASE_option
        --steps N              how long; sixty steps are a second (600)
        --keys "TEXT"          what the hands do, such as "wait 60; press A; hold UP+RIGHT 30; click 640 400"; or --input FILE.
                               ScriptedHands.cs has all such orders; without them the hands rest
        --autopilot            flies and fights by itself
        --person               the same, but it sees, reacts and aims no better than a person
        --learns               it also knows what comes where it has been lost before
        --peaceful             it shoots only at whoever bars the way
        --fair                 who hits the robot and for how long that could be noticed before, when there was nothing to do, and
                               where the robot was lost; ends with the level
        --touch                what pushes the robot though nothing is seen, what it flies through and what hides it; ends with the level
        --edge X,Y             the autopilot flies there, each from -1 to 1: left to right, floor to ceiling of the way
        --shot STEP FILE       a picture after that step; as often as you like
        --sheet EVERY FILE     one picture of many, taken every so many steps
        --tour NAME N FILE     the same, taken whenever that state has grown by N
        --cameras FOLDER       game two: a sheet for every time that the camera goes its own way
        --sound FILE           what it sounds like, as WAV
        --size WxH             of the pictures (640x400); --low draws them at low quality
        --print NAME           a state at the end, such as GV.The_Heros.ox.Position or "@Main Camera.Position"
        --watch NAME           a state whenever it changes
        --set NAME=VALUE       before the first step; --set-at STEP NAME=VALUE later
        --seed N               of all random draws
        --twice                runs again and compares both ends
      play SCENE [options]     in a window, to be played from there
      bench SCENE [options]    the same options; prints what steps and pictures cost against what they may cost
      bench                    a table of that for all courses of both games, which takes some minutes
      duel LEVEL HOW FIGHTS    fights game two's boss of that level: HOW is person (with 80 energy, or what follows), rifle, circle,
                               missiles or still
      duel LEVEL dodge TRIES   which way of flying gets out of which of his attacks
      duel LEVEL reach WAY     how near his blows come to who flies like that
      duel LEVEL strip N WAY FILE  pictures of his attack N; WAY as dodge tells them, such as . for who stays
      film LIST FOLDER [NAME]  clean pictures from game two's levels, as a list of scenes describes them
      sprites                  how many sprite quads a second are written and drawn
      scenes                   the names of all scenes

    Content comes from artifacts/content.index; build it with: dotnet run --project src/Content
    """;

// By itself it would end at once, and leave its files behind.
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, static _ => Environment.Exit(1));
// The signal handler has to stand before a command runs: Environment.Exit raises ProcessExit, and
// on that a Stage deletes the temporary folder it has made.
try
{
    // Without arguments this is null and falls to the default. Where a case matches there is at
    // least one argument, so args[1..] can't fail; for a lone "bench" it is empty.
    switch (args.FirstOrDefault())
    {
        case "run":
            return Run.Start(Options.Read(args[1..]));
        case "play":
            return Stage.Play(Options.Read(args[1..]));
        case "bench":
            return Bench.Start(args[1..]);
        case "duel":
            return Duel.Start(args[1..]);
        case "film":
            return Film.Start(args[1..]);
        case "sprites":
            return DrawBench.Start();
        case "scenes":
            // The content has to be open before the games register, because what they tell about
            // themselves names textures. No Stage is made here, so there is no temporary folder
            // either.
            Stage.OpenContent();
            GameSetup.Register();
            foreach (string name in Scenes.Names) Console.WriteLine(name);
            return 0;
        default:
            Console.WriteLine(Usage);
            // Both print the help, but only an unknown command counts as an error: nothing typed
            // gives 0, "rnu" gives 2.
            return args.Length == 0 ? 0 : 2;
    }
}
catch (Exception e) when (e is ContentException or FormatException or ArgumentException or IOException)
{
    // It goes to standard error, so results sent to a file stay free of it. Exceptions that the
    // filter doesn't name pass by and end the program with their stack trace.
    Console.Error.WriteLine(e.Message);
    return 1;
}
