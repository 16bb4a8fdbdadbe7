/*
 * Runs one trial of the game from the command line, chosen by the first argument, and turns its
 * outcome into an exit code. All arguments go into one Arguments, from which a single Trials is
 * made; the switch then calls one method on it, and that method answers true when all went well.
 * The process ends with 0 for true, 1 for false and 2 when no argument was given.
 */
using Tavi.Drive;

// The pattern needs at least one argument and binds the first to what, which the switch below
// relies on. Options therefore come after that word: a leading --show would itself be taken for
// the name of a file.
if (args is not [var what, ..])
{
    // Goes to the error stream, so that output which is piped on stays free of it. A new arm in
    // the switch below needs its line here too, since nothing ties the two together.
    Console.Error.WriteLine("""
        drive FILE [--show] [--real-time] [--out FOLDER] [--keep FOLDER]     plays a file, see docs/drive.md
        drive scene NAME [--pictures] [--japanese] [--answer 2]              plays a scene of the story and tells what is said
        drive story [--japanese] [--answer 2] [--players FOLDER]             plays the whole story as a new player, with the stages between
        drive gallery [WORD] [--out FOLDER]                                  takes pictures of all windows, or of those with that word
        drive places [WORD] [--out FOLDER]                                   takes pictures of all places, tells what nobody can touch there
        drive evening [HOURS]                                                plays for hours and tells what grew
        drive lessons [NAME] [TIMES] [--pictures] [--japanese] [--narrow]    takes all lessons, or one, as pupils of different kinds
        drive random [FIRST LAST] [FOLDER]                                   plays a stage for each seed like somebody in a hurry
        drive mixed [FIRST LAST]                                             the same where obstacles of all kinds lie together
        drive wander [FIRST LAST] [--players FOLDER]                         goes through the adventure like somebody in a hurry
        drive hasty [WORD]                                                   opens windows while somebody taps on, and double-clicks
        drive shop [FIRST LAST]                                              buys, spends and receives while everything goes wrong
        drive devices [FIRST LAST]                                           plays on three devices in turns while everything goes wrong
        drive line [MOMENT] [REQUEST]                                        tries a bad line wherever the game asks the servers
        drive interrupt FILE [LINE]                                          plays a file, with a mishap after each step from that line on
        drive stages [FIRST LAST | FOLDER] [TIMES] [--ordinary] [--helped]   plays stages, tells how often they are won and which miss their aim
             [--moves]                                                       and how it would be with more and with fewer moves
        drive weeks [TIMES] [--anew]                                         puts four weeks of play together from plays of all stages
        --threads with any of them                                           lets work go on beside the frames, as players have it
        """);
    // Differs from the 1 of a failed trial, so that a script can tell a call without arguments
    // from a fault that was found.
    return 2;
}
// Lives to the end of the program: the outcome is worked out first, then trials is disposed, and
// only then does the process end with its code.
using var trials = new Trials(new Arguments(args));
var isFine = what switch
{
    "scene" => trials.PlayScene(),
    "story" => trials.PlayStory(),
    "gallery" => trials.OpenWindows(),
    "places" => trials.VisitPlaces(),
    "evening" => trials.PlayEvening(),
    "lessons" => trials.TakeLessons(),
    "random" => trials.PlayAtRandom(),
    "mixed" => trials.PlayMixed(),
    "wander" => trials.Wander(),
    "hasty" => trials.TryHaste(),
    "shop" => trials.GoShopping(),
    "devices" => trials.Commute(),
    "line" => trials.TryBadLine(),
    "interrupt" => trials.Interrupt(),
    "stages" => trials.PlayStages(),
    "weeks" => trials.PlayWeeks(),
    _ => trials.PlayFile(what)
};
return isFine ? 0 : 1;
