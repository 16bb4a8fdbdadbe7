global using Mistake = Tavi.Engine.Mistake;
