/*
 * Adds two pictures to the question. SetParameter pairs each sprite with its title, left at index
 * 0 and right at 1, and then loads the character; IsLoaded turns true once both pictures and the
 * character are there.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A question with two pictures to choose from.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioChoicesWithSprite")]
public sealed class UIScenarioChoiceWithSprite : ScenarioQuestion
{
    readonly LoadedPicture[] pictures = [new(), new()];

    [Part("Item1..2")] readonly Image[] items = [];

    public bool IsLoaded() => IsCharacterLoaded && Array.TrueForAll(pictures, static picture => picture.IsLoaded);

    public void SetParameter(
        string stLeftSpriteID, string stRightSpriteID, string stLeftTitleID, string stRightTitleID, string stTopTitleID, string stCharaID)
    {
        SetTitle(stTopTitleID);
        foreach (var (index, (picture, title)) in new[] { (stLeftSpriteID, stLeftTitleID), (stRightSpriteID, stRightTitleID) }.Index())
        {
            SetAnswer(index, title);
            pictures[index].Load(AdventureTexturePathGetter.GetPath(picture), sprite => items[index].Sprite = sprite);
        }
        LoadCharacter(stCharaID);
    }

    protected override void OnDestroyed()
    {
        // The base call unloads the character; leaving it out would release the two pictures only.
        base.OnDestroyed();
        foreach (var picture in pictures)
            picture.Release();
    }
}
