using Tavi.Content.Sounds;

if (args is not ["sounds", var output, .. var rest] || rest.Length > 1)
{
    Console.Error.WriteLine("Usage, in the project's folder: sounds OUTPUT [SOUNDFONT.sf2]");
    return 2;
}
return SoundBuilder.Build("content", output, Console.WriteLine, rest.FirstOrDefault()).Count == 0 ? 0 : 1;
