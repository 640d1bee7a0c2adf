using System.Globalization;
using Kits;
using Torvik.App;

namespace Bench.Play;

/// <summary>
/// Plays the lives of people who can't keep their hands still. They are in the middle of everything at once, and go on
/// pressing. "Fidgets 20 7" plays twenty of them from the seed 7 on. Each seed always does the same, which is written
/// down in <c>artifacts/fidgets</c>. Every few moments the player must be able to walk, strike and go home, and the
/// next program must find him as he was.
/// </summary>
internal sealed class Fidgets : Section
{
    private const int Programs = 4;

    public override void Run(Game game)
    {
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        var words = Environment.GetCommandLineArgs();
        var first = Number(3, 1);
        var diaries = Directory.CreateDirectory(Path.Combine("artifacts", "fidgets")).FullName;
        for (var luck = first; luck < first + Number(2, 20); luck++)
        {
            var folder = Directory.CreateTempSubdirectory("fidget-");
            var diary = Path.Combine(diaries, $"{luck}.txt");
            File.Delete(diary);
            var fidget = new Fidget(folder.FullName, luck, diary);
            // This thread has a game already.
            for (var program = 0; program < Programs; program++)
                Task.Run(fidget.Live).Wait();
            folder.Delete(recursive: true);
        }

        int Number(int place, int usual) =>
            words.Length > place ? int.Parse(words[place], CultureInfo.InvariantCulture) : usual;
    }
}
